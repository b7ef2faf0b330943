namespace Protocol;

/// <summary>The settings that client and server sign requests with.</summary>
public static class SigningSecrets
{
    public static string Production => AppSettings.Get("server.secret");

    public static string Test => AppSettings.Get("server.testSecret");

    public static string[] All => [Production, Test];
}
