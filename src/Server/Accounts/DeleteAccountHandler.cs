using Protocol.account;
using Server.Messages;

namespace Server.Accounts;

/// <summary>Deletes an account with everything stored for it.</summary>
public sealed class DeleteAccountHandler(AccountStore accounts, Sessions sessions) : MessageHandler<AC_DeleteAccountReq>
{
    protected override object Handle(AC_DeleteAccountReq message, Sender sender)
    {
        var accountId = sessions.RequireAccount(message.loginServerAccountID, sender);
        var userId = accounts.UserId(accountId);
        if (message.userId.Length > 0 && message.userId != $"{userId}")
        {
            return new AC_DeleteAccountResp { result = false };
        }

        var deleted = accounts.Delete(accountId);
        sessions.End(accountId, userId);
        return new AC_DeleteAccountResp { result = deleted };
    }
}
