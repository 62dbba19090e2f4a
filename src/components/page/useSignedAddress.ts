import { useEffect, useEffectEvent, useState } from 'react';
import { UserTokenStore } from '../../network/userTokenStore';

/**
 * The address of a page of the cloud, with the person's token in it, so it must appear in no log. It is built only
 * once, so that an open page doesn't load again.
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
