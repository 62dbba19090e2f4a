/*
 * Opens the questions page of the service in `ServicePage`, which adds the phone number.
 */
import { NetUrls } from '../../config/netUrls';
import { ServicePage } from './ServicePage';

export default function Questions() {
  return <ServicePage address={NetUrls.questions} />;
}
