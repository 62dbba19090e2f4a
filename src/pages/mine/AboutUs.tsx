/*
 * Shows the address in `NetUrls.aboutUs` on a `ServicePage`.
 */
import { NetUrls } from '../../config/netUrls';
import { ServicePage } from './ServicePage';

export default function AboutUs() {
  return <ServicePage address={NetUrls.aboutUs} isTitled />;
}
