using System.Collections;
using Newtonsoft.Json;

namespace Game.Core;

// Where the player is, as the server sees it.
public sealed partial class BISystem
{
    /// <summary>The server's reply as it came; empty until then and after a failure.</summary>
    public string ClientInfo { get; set; } = "";

    /// <summary>Asks once; a routine runs it.</summary>
    public IEnumerator RequestClientInfo()
    {
        using var request = WebRequest.Get(ServerAddresses.Instance.ClientInfo);
        yield return request;
        ClientInfo = request.Result == WebResult.Success ? request.Text : "";
    }

    public string GetClientInfo(string key)
    {
        if (ClientInfo.Length == 0)
        {
            return "";
        }

        try
        {
            return JsonConvert.DeserializeObject<Dictionary<string, string>>(ClientInfo)?.GetValueOrDefault(key) ?? "";
        }
        catch (JsonException error)
        {
            DebugLog.Error($"The client information cannot be read: {error.Message}");
            return "";
        }
    }
}
