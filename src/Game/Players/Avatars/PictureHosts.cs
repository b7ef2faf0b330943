namespace Game.Players;

/// <summary>
/// Where players' own pictures may come from: the setting "pictures.hosts" lists the picture servers of the sign-in platforms. Any other
/// address could be one in the network of whoever looks at the player.
/// </summary>
public static class PictureHosts
{
    private static string[] Hosts => (AppSettings.Find("pictures.hosts") ?? "").Split(',', StringSplitOptions.TrimEntries);

    public static bool Allow(string? address) => Uri.TryCreate(address, UriKind.Absolute, out var uri)
        && uri is { Scheme: "https", IsDefaultPort: true }
        && Hosts.Contains(uri.Host, StringComparer.OrdinalIgnoreCase);
}
