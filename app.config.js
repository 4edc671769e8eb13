/** What a deployment decides: who sends its notices, where phones get new script packages, and who signs those. */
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
    android: { ...config.android, googleServicesFile: process.env.ZARN_GOOGLE_SERVICES },
    runtimeVersion: { policy: 'appVersion' },
    updates: url ? updates : { enabled: false },
  };
};
