using System.Security.Cryptography;
using System.Text;

namespace Protocol;

/// <summary>What the two ends of the archive service have to agree on besides the messages.</summary>
public static class ArchiveService
{
    public const string SocketPath = "/document";
    public const string ReadPath = "/document/read";

    /// <summary>The name that a <see cref="SessionProof"/> for either address is made for.</summary>
    public const string ProofName = "document";

    /// <summary>The largest encrypted message that the server takes.</summary>
    public const int MaxMessageBytes = 8 * 1024 * 1024;

    /// <summary>The most names that a path may have.</summary>
    public const int MaxPathDepth = 32;

    /// <summary>The deepest that an archive can be: a value of full depth at a path of full depth.</summary>
    public const int MaxTreeDepth = MaxPathDepth + 64;

    /// <summary>The bytes of an AES key.</summary>
    public const int KeyBytes = 32;

    public const string AppIdHeader = "Velbrant-App-ID";
    public const string AppVersionHeader = "Velbrant-App-Version";
    public const string SdkIdHeader = "Velbrant-Sdk-ID";
    public const string SdkVersionHeader = "Velbrant-Sdk-Version";
    public const string TimestampHeader = "timestamp";
    public const string RandomHeader = "random";
    public const string SignHeader = "sign";

    /// <summary>The reply header that says why a request failed.</summary>
    public const string ErrorHeader = "velbrant-error";

    /// <summary>The status of a refused connection whose user is connected with another device.</summary>
    public const int UserIsElsewhere = 202;

    /// <summary>
    /// The digest of the values in the order of their texts. It proves only the token that every client holds.
    /// </summary>
    public static string Sign(IEnumerable<string?> values) =>
        Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(string.Concat(values.Order(StringComparer.Ordinal)))));
}
