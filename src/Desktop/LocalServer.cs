using Protocol.@enum;
using Server;
using Server.Accounts;

namespace Desktop;

/// <summary>Runs the game's server inside this process, with its database beside the save, unless the settings name another.</summary>
internal static class LocalServer
{
    /// <summary>Call once the device is set and before the game starts; returns at once. Dispose after the last frame.</summary>
    public static IDisposable? Start(int? luckSeed = null)
    {
        if (!ServerAddresses.NeedsLocalServer)
        {
            return null;
        }

        var server = new EmbeddedServer(new ServerOptions
        {
            DatabasePath = Path.Combine(Device.Current.DataFolder, "server.db"),
            ContentFolder = Path.Combine(Device.Current.DataFolder, "server-content"),
            BuiltInFiles = Settings.PATH_STREAMING,
            SigningSecrets = SigningSecrets.All,
            Clock = Time.Clock,
            LuckSeed = luckSeed,
            IdentityVerifier = new DebugSignIns(),
            LogError = Log.Error,
        });
        (ServerAddresses.Instance.Local, ServerAddresses.Instance.LocalArchiveKey) = (server.Address, server.ArchivePublicKey);
        ServerAddresses.Instance.LocalHasFailed = () => server.HasFailed;
        ServerAddresses.Instance.LocalGuest = server.NewestGuest;
        return server;
    }

    private sealed class DebugSignIns : IIdentityVerifier
    {
        public bool Verify(LoginType platform, string platformUserId, string token) =>
            GameConstants.DEBUG_MODEL && token == ZubrTool.DebugSignIn.Token;
    }
}
