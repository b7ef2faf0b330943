/*
 * Checks the operation's number and hands the ids to MailStore.Operate, so the reply names just
 * the mails that were really changed.
 */
using Server.Api;
using Server.Http;

namespace Server.Mail;

/// <summary>Reads, receives or deletes mails of the caller.</summary>
[Api("mailoperate")]
public sealed class OperateMail(MailStore mails) : IGameApi
{
    public object Handle(ApiCall call)
    {
        var operation = (RequestMailOperationType)call.Number("type");
        // MailStore.Operate takes any value but Read and Receive for a deletion, so an undefined
        // number has to stop here.
        if (!Enum.IsDefined(operation))
        {
            throw new RefusedException("There is no such operation.");
        }

        var ids = call.Json<MailOperationRequestIDsModel>("mailId").MailIds ?? [];
        return new MailOperationRecvModel { Type = operation, MailIds = mails.Operate(call.UserId, operation, ids) };
    }
}
