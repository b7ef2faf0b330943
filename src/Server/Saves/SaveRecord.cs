using System.Buffers.Text;
using System.Net;
using Server.Api;
using Server.Http;
using Server.Ranks;
using Server.Storage;

namespace Server.Saves;

/// <summary>Stores a player's save. A save that could not be loaded again never replaces one that can.</summary>
[Api("saverecord")]
public sealed class SaveRecord(Database database, SaveStore saves, SavedScores scores) : IGameApi
{
    public object SessionEndedReply => new SaveResult { except = true, info = "This login has ended; log in again." };

    public object Handle(ApiCall call)
    {
        var text = call.Text("save");
        var packed = Base64.IsValid(text) ? Convert.FromBase64String(text) : [];
        var save = SaveCodec.Unpack(packed) ?? throw new RefusedException("The save is damaged.");
        if (save.UserID != $"{call.UserId}")
        {
            throw new RefusedException("The save belongs to another player.", HttpStatusCode.Forbidden);
        }

        // One that was held up on its way must not replace what the same device has saved since.
        if (saves.Read(call.UserId) is { } newest && newest.UUID == save.UUID && newest.TimeStamp > save.TimeStamp)
        {
            return new SaveResult { success = true };
        }

        var worth = scores.Of(save);
        database.Transaction(() =>
        {
            saves.Add(call.UserId, packed);
            return scores.Store(call.UserId, worth);
        });
        return new SaveResult { success = true };
    }
}
