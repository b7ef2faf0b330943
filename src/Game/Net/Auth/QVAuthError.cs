namespace ZubrTool;

/// <summary>The outcome of a sign-in or a login.</summary>
public sealed record QVAuthError(AuthErrorType MErrorCode, string MErrorMsg)
{
    public static readonly QVAuthError None = new(AuthErrorType.Success, "");
    public static readonly QVAuthError Failed = new(AuthErrorType.Error, "Error");
    public static readonly QVAuthError Cancelled = new(AuthErrorType.Cancel, "User Cancel");
    public static readonly QVAuthError NotSupported = new(AuthErrorType.Error, nameof(AuthErrorCode.ERROR_SDK_NOT_SUPPORT));

    public bool IsSuccess => MErrorCode == AuthErrorType.Success;
}
