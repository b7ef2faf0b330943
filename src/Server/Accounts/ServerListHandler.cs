/*
 * Signs a platform identity in and hands out the account token that later account messages must
 * carry. Malformed identities are refused before the proof, and both checks come before the
 * lookup, so a refused request creates no account. The reply also lists the account's bound
 * platforms, without guests.
 */
using Protocol.account;
using Protocol.@enum;
using Protocol.@struct;
using Server.Messages;

namespace Server.Accounts;

/// <summary>Opens the account of a platform identity, creating it on first sight.</summary>
public sealed class ServerListHandler(ServerOptions options, AccountStore accounts, Sessions sessions) : MessageHandler<AC_ServerListReq>
{
    protected override object Handle(AC_ServerListReq message, Sender sender)
    {
        var identity = new Identity((LoginType)message.sdkChannel, message.sdkUid);
        if (!identity.IsWellFormed)
        {
            throw new MessageException(ProtoErrorCode.PARAMETER_ERROR);
        }

        if (!identity.IsProvenBy(message.token, options.IdentityVerifier))
        {
            throw new MessageException(ProtoErrorCode.TOKEN_ERROR);
        }

        var accountId = accounts.FindOrCreate(identity);
        // Issuing the token replaces the account's previous one, so a device still using that has
        // to come through here again.
        var reply = new AC_ServerListResp
        {
            accountID = $"{accountId}",
            accountToken = sessions.IssueAccountToken(accountId),
            serverList = { new ServerList { serverId = AccountStore.ServerId, serverName = "Tremor Town" } },
            lastLoginServer = AccountStore.ServerId,
        };
        reply.bindSDKInfoList.AddRange(accounts.Identities(accountId)
            .Where(bound => bound.Platform != LoginType.Guest)
            .Select(bound => new BindSDKInfo { channelId = (int)bound.Platform, sdkUid = bound.PlatformUserId }));
        return reply;
    }
}
