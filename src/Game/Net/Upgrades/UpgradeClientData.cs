using Newtonsoft.Json;

namespace Game.Net;

/// <summary>What a client can tell a content server about itself.</summary>
public sealed record UpgradeClientData(string app_id, string ver, string env, string lng, string idfa, string gaid)
{
    public string Serialize() => JsonConvert.SerializeObject(new { app_id, ver, env, device = new { lng, idfa, gaid } });
}
