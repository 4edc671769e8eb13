/** What a deployment decides: where phones get new script packages, and by whose signature they know them. */
module.exports = ({ config }) => {
  const { ZARN_UPDATES_URL: url, ZARN_UPDATES_CERTIFICATE: codeSigningCertificate } = process.env;
  if (url && !codeSigningCertificate) {
    throw new Error(
      'New script packages must be signed: set ZARN_UPDATES_CERTIFICATE, or no ZARN_UPDATES_URL',
    );
  }
  const updates = {
    url,
    codeSigningCertificate,
    codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
    // The app itself asks once it knows the company.
    checkAutomatically: 'ON_ERROR_RECOVERY',
  };
  return {
    ...config,
    runtimeVersion: { policy: 'appVersion' },
    updates: url ? updates : { enabled: false },
  };
};
