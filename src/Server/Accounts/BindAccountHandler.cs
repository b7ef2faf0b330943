/*
 * Answers requests to bind or unbind a platform identity and returns the request's fields with a
 * result code. The account token is checked first in either case. Binding then also needs proof of
 * the identity, while unbinding leaves the remaining checks to the store.
 */
using Protocol.account;
using Protocol.@enum;
using Server.Messages;
using Server.Storage;

namespace Server.Accounts;

/// <summary>Adds a platform identity to an account or takes one away.</summary>
public sealed class BindAccountHandler(ServerOptions options, Database database, AccountStore accounts, Sessions sessions)
    : MessageHandler<AC_BindAccountReq>
{
    protected override object Handle(AC_BindAccountReq message, Sender sender) => new AC_BindAccountResp
    {
        resultCode = Apply(sessions.RequireAccount(message.accountID, sender), message),
        channel = message.channel,
        sdkUid = message.sdkUid,
        accountID = message.accountID,
        unBind = message.unBind,
    };

    private int Apply(long accountId, AC_BindAccountReq message)
    {
        var identity = new Identity((LoginType)message.channel, message.sdkUid);
        // A guest identity counts as proven whatever its token, so it has to be turned away before
        // the proof is asked for.
        if (!identity.IsWellFormed || identity.Platform == LoginType.Guest)
        {
            return BindResultCode.Failed;
        }

        if (message.unBind)
        {
            return accounts.Unbind(accountId, identity) ? BindResultCode.Done : BindResultCode.Failed;
        }

        return identity.IsProvenBy(message.token, options.IdentityVerifier)
            ? database.Transaction(() => Bind(accountId, identity, message.forceBind))
            : BindResultCode.Failed;
    }

    private int Bind(long accountId, Identity identity, bool force)
    {
        // Binding again to the same account needs no force; with force, the identity moves from
        // its other owner.
        if (!force && accounts.Owner(identity) is { } owner && owner != accountId)
        {
            return BindResultCode.NeedsForce;
        }

        accounts.Bind(accountId, identity);
        return BindResultCode.Done;
    }
}
