using Protocol.@enum;

namespace Server.Accounts;

/// <summary>A user of a sign-in platform. A guest's id is a random one that only their device knows.</summary>
public readonly record struct Identity(LoginType Platform, string PlatformUserId)
{
    private const int MaxIdLength = 256;

    public bool IsWellFormed => Enum.IsDefined(Platform) && PlatformUserId.Length is > 0 and <= MaxIdLength;

    public bool IsProvenBy(string token, IIdentityVerifier? verifier) =>
        Platform == LoginType.Guest || (verifier?.Verify(Platform, PlatformUserId, token) ?? false);
}
