/*
 * Answers a load request with text fields: the newest packed save as base64, this server's id and
 * clock time, and a lord summary if the player has one.
 */
using Newtonsoft.Json;
using Server.Accounts;
using Server.Api;
using Server.Lord;

namespace Server.Saves;

/// <summary>Hands a player their newest save, or an empty one marked as a new account.</summary>
[Api("getrecord")]
public sealed class GetRecord(SaveStore saves, LordStore lords, TimeProvider clock) : IGameApi
{
    public object Handle(ApiCall call)
    {
        // Only a player without a stored save gets the fresh bundle, and it is not stored here, so
        // Latest stays null until an upload.
        var packed = saves.Latest(call.UserId)
            ?? SaveCodec.Pack(new SaveBundle { UserID = $"{call.UserId}", UUID = SaveBundle.NewAccount, Version = call.Text("version") });
        var record = new Dictionary<string, string>
        {
            ["save"] = Convert.ToBase64String(packed),
            ["ServerId"] = $"{AccountStore.ServerId}",
            ["cross"] = $"{AccountStore.ServerId}",
            ["servertime"] = $"{clock.UnixSeconds()}",
        };
        if (lords.Summary(call.UserId) is { } summary)
        {
            record["lord"] = JsonConvert.SerializeObject(summary);
        }

        return record;
    }
}
