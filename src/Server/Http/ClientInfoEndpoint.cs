using System.Globalization;

namespace Server.Http;

/// <summary>Tells a client which country it is in, as far as that is known: one on this machine shares its region.</summary>
public static class ClientInfoEndpoint
{
    public static ServerReply Handle(ServerRequest request)
    {
        var isLocal = Uri.TryCreate(request.Origin, UriKind.Absolute, out var origin) && origin.IsLoopback;
        var region = isLocal && CultureInfo.CurrentCulture.Name != "" ? RegionInfo.CurrentRegion : null;
        return ServerReply.Json(new { country = region?.EnglishName ?? "", countryCode = region?.TwoLetterISORegionName ?? "" });
    }
}
