using Protocol.@enum;

namespace Server.Accounts;

/// <summary>Asks a sign-in platform whether a token really belongs to one of its users.</summary>
public interface IIdentityVerifier
{
    bool Verify(LoginType platform, string platformUserId, string token);
}
