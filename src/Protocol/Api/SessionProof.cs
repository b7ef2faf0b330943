using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Protocol;

/// <summary>
/// The header that ties a signed request to one login. The signature alone only proves the secret that every client holds;
/// this proves the login token, without sending it, and numbers the request so that it is accepted once.
/// </summary>
public static class SessionProof
{
    public const string Header = "X-Session-Proof";

    public static string Create(string loginToken, long sequence, string api, string signature)
    {
        var text = string.Create(CultureInfo.InvariantCulture, $"{sequence}:{api}:{signature}");
        var code = HMACSHA256.HashData(Encoding.UTF8.GetBytes(loginToken), Encoding.UTF8.GetBytes(text));
        return string.Create(CultureInfo.InvariantCulture, $"{sequence}:{Convert.ToHexStringLower(code)}");
    }

    public static bool TryVerify(string proof, string loginToken, string api, string signature, out long sequence) =>
        long.TryParse(proof.Split(':')[0], NumberStyles.None, CultureInfo.InvariantCulture, out sequence)
        && Secrets.AreEqual(proof, Create(loginToken, sequence, api, signature));
}
