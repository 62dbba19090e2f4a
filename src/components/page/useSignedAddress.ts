import { useEffect, useEffectEvent, useState } from 'react';
import { UserTokenStore } from '../../network/userTokenStore';

/**
 * The address of a page of the cloud that knows the person by the token in it: no log may hold it. It is made once, for a
 * page stays as it was opened.
 */
export function useSignedAddress(page: string, query: Record<string, unknown>): string | undefined {
  const [address, setAddress] = useState<string>();
  const make = useEffectEvent((token: string) => {
    const fields = Object.entries({ token, ...query }).map(([name, value]) => [name, String(value ?? '')]);
    setAddress(`${page}?${new URLSearchParams(fields)}`);
  });
  useEffect(() => {
    void UserTokenStore.get().then((record) => record?.token && make(record.token));
  }, []);
  return address;
}
