/*
 * Turns a proven account token into a fresh player session and replies with its token and the
 * addresses to use from then on. The server id is checked before the session begins, so a refused
 * login leaves an earlier one in place. The addresses are built on the sender's origin.
 */
using Protocol.account;
using Protocol.@enum;
using Server.Http;
using Server.Messages;

namespace Server.Accounts;

/// <summary>Starts a login and tells the client where the game API and the chat are.</summary>
public sealed class LoginHandler(AccountStore accounts, Sessions sessions) : MessageHandler<AC_LoginAccountReq>
{
    private const string ConfigurationLetter = "a";

    protected override object Handle(AC_LoginAccountReq message, Sender sender)
    {
        var accountId = sessions.RequireAccount(message.loginServerAccountID, sender);
        if (message.serverId != AccountStore.ServerId)
        {
            throw new MessageException(ProtoErrorCode.SERVER_NOTEXIST);
        }

        var session = sessions.Begin(accounts.UserId(accountId));
        return new AC_LoginAccountResp
        {
            userId = $"{session.UserId}",
            token = session.Token,
            serverUrl = sender.Origin + Routes.Game,
            chatUrl = sender.Origin + Routes.Chat,
            attrUrl = $"{sender.Origin}/config/{ConfigurationLetter}",
        };
    }
}
