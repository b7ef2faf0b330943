using System.Net;

namespace Game.Save;

/// <summary>The signed address at which one user's device connects, with the transport key wrapped for the service.</summary>
public sealed class ArchiveAddress
{
    private readonly string _endpoint;
    private readonly string _query;
    private readonly string _sign;

    /// <summary>Fails when <see cref="AppConfig.PublicKey"/> is not a key.</summary>
    public ArchiveAddress(byte[] transportKey)
    {
        var header = SignHelper.GetHeader();
        _sign = header["sign"]!;
        header["app_ver"] = GameVersion.GetInstance().ClientVersion;
        header["aes_key"] = SecurityHelper.RsaEncrypt(SecurityHelper.RsaPublicKeyDoXml(AppConfig.PublicKey), transportKey);
        var members = header.Where(member => member.Key != SignHelper.TokenName);
        _query = string.Join('&', members.Select(member => $"{member.Key}={WebUtility.UrlEncode(member.Value)}"));
        _endpoint = Protect(AppConfig.Url ?? "");
    }

    /// <summary>Has a connection that leaves this machine encrypted, whatever the setting says.</summary>
    public static string Protect(string url) =>
        Uri.TryCreate(url, UriKind.Absolute, out var address) && address is { IsLoopback: false, Scheme: "http" or "ws" }
            ? url.Insert(address.Scheme.Length, "s")
            : url;

    public string With(bool force) => $"{_endpoint}{(_endpoint.EndsWith('?') ? "" : "?")}{_query}&is_force={force}";

    /// <summary>The headers that prove the login; they serve for one attempt to connect.</summary>
    public Dictionary<string, string>? Prove() => NetWorkHelper.ProveSession(ArchiveService.ProofName, _sign);

    /// <summary>Without the query, which nobody else may see.</summary>
    public override string ToString() => _endpoint;
}
