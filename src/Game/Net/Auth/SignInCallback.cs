namespace ZubrTool;

/// <summary>The end of a sign-in: an identity, or an error. No error at all means success.</summary>
public delegate void SignInCallback(SDKUserInfo? userInfo, QVAuthError? error);
