using Microsoft.Extensions.DependencyInjection;
using Protocol.account;
using Server.Messages;
using Server.Storage;

namespace Server.Accounts;

/// <summary>Deletes an account with everything stored for it.</summary>
public sealed class DeleteAccountHandler(AccountStore accounts, Sessions sessions, Database database, IServiceProvider services)
    : MessageHandler<AC_DeleteAccountReq>
{
    private static readonly Type[] Keepers = Array.FindAll(
        typeof(DeleteAccountHandler).Assembly.GetTypes(), type => !type.IsAbstract && type.IsAssignableTo(typeof(ISharedRecords)));

    protected override object Handle(AC_DeleteAccountReq message, Sender sender)
    {
        var accountId = sessions.RequireAccount(message.loginServerAccountID, sender);
        var userId = accounts.UserId(accountId);
        if (message.userId.Length > 0 && message.userId != $"{userId}")
        {
            return new AC_DeleteAccountResp { result = false };
        }

        var deleted = Delete(accountId, userId);
        sessions.End(accountId, userId);
        return new AC_DeleteAccountResp { result = deleted };
    }

    private bool Delete(long accountId, long userId)
    {
        // A store creates its tables when it is first asked for, which must not be undone along with a failed transaction.
        var keepers = Array.ConvertAll(Keepers, type => (ISharedRecords)services.GetRequiredService(type));
        return database.Transaction(() =>
        {
            Array.ForEach(keepers, keeper => keeper.Forget(userId));
            return accounts.Delete(accountId);
        });
    }
}
