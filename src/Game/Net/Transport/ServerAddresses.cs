namespace Game.Net;

/// <summary>
/// Where the servers are. Each address is a setting; one left empty falls back to "server.url", and that to the server
/// which the host runs inside this process.
/// </summary>
public sealed class ServerAddresses : CSingleton<ServerAddresses>
{
    private const string GamePath = "/game";
    private const string LoginPath = "/login/";
    private const string ClientInfoPath = "/json/";

    /// <summary>Whether the settings name no server, so that the host has to run one.</summary>
    public static bool NeedsLocalServer => Setting("server.url") is null;

    /// <summary>The address of the server inside this process; the host sets it before the game starts.</summary>
    public string Local { get; set; } = "http://127.0.0.1";

    /// <summary>Gives the archive key of that server, which the host knows.</summary>
    public Func<string> LocalArchiveKey { get; set; } = static () => "";

    /// <summary>Tells whether that server could not start, which leaves nothing to connect to.</summary>
    public Func<bool> LocalHasFailed { get; set; } = static () => false;

    /// <summary>Gives the id that opens the guest's account on that server, for a device that has lost it.</summary>
    public Func<string?> LocalGuest { get; set; } = static () => null;

    public string Content => Setting("content.url") ?? Origin(ServerSet.Production);

    public string ArchiveSocket =>
        Setting("archive.socketUrl") ?? $"ws{Origin(ServerSet.Production)["http".Length..]}{ArchiveService.SocketPath}";

    public string ClientInfo => Origin(ServerSet.Production) + ClientInfoPath;

    public string Game(ServerSet set) => Origin(set) + GamePath;

    public string Login(ServerSet set) => Origin(set) + LoginPath;

    private static string? Setting(string name) => AppSettings.Find(name) is { Length: > 0 } url ? url.TrimEnd('/') : null;

    private string Origin(ServerSet set) => set switch
    {
        ServerSet.Test => Setting("server.testUrl"),
        ServerSet.Lan => Setting("server.lanUrl"),
        ServerSet.SecondLan => Setting("server.secondLanUrl"),
        _ => null,
    } ?? Setting("server.url") ?? Local;
}
