/*
 * Marks the named mails as read and, depending on the operation, also receives or deletes them.
 * Ids that match no mail are passed over.
 */
using Server.Api;

namespace Server.Lord;

/// <summary>Reads, receives or deletes reports of the caller's; an attachment is never thrown away.</summary>
[Api("lordoperaterecord")]
public sealed class OperateLordMail(LordStore store) : IGameApi
{
    public object Handle(ApiCall call) => store.Visit(call.UserId, (_, own) =>
    {
        var operation = (LordMailOperation)call.Number("type");
        var ids = call.Json<MailOperationRequestIDsModel>("mailId").MailIds ?? [];
        // FindAll returns a new list, so removing from Mails inside the loop does not disturb it.
        foreach (var mail in own.Mails.FindAll(mail => ids.Contains(mail.MailId)))
        {
            mail.Read = true;
            // Once set, the mark stays, whatever operation follows.
            mail.Received |= operation == LordMailOperation.Receive && mail.CouldReceive();
            if (operation == LordMailOperation.Delete && mail.CouldDelete())
            {
                own.Mails.Remove(mail);
            }
        }

        return new LordHelp { Result = ApiResult.Success };
    });
}
