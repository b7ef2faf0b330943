using Server.Api;

namespace Server.Lord;

/// <summary>The caller's reports from a time on; that second is included, as more may have come within it.</summary>
[Api("lordfightrecord")]
public sealed class GetLordMail(LordStore store) : IGameApi
{
    // The box is asked for before the feature unlocks, and must not drag a beginner into it.
    public object Handle(ApiCall call) => !store.IsSubject(call.UserId)
        ? new LordMailList()
        : store.Visit(call.UserId, (_, own) => new LordMailList { Record = own.Mails.FindAll(mail => mail.Time >= call.Number("time")) });
}
