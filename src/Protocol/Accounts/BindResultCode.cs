namespace Protocol.account;

/// <summary>The values of <see cref="AC_BindAccountResp.resultCode"/>.</summary>
public static class BindResultCode
{
    public const int Done = 0;
    public const int NeedsForce = 1;
    public const int Failed = 2;
}
