namespace ZubrTool;

/// <summary>The detailed error numbers that a platform's helper can report.</summary>
public enum AuthErrorCode
{
    ERROR_UNKNOWN = 0,
    ERROR_JSON_INVALID = 1,
    ERROR_NOT_IMPLEMENT = 2,
    ERROR_SDK_NO_APP_ID = 8001,
    ERROR_SDK_NO_SECRET = 8002,
    ERROR_SDK_NOT_SUPPORT = 8003,
    ERROR_SDK_NOT_SWITCH = 8004,
    ERROR_SDK_NOT_ENFORCE = 8005,
    ERROR_SDK_NO_USER = 8006,
    ERROR_SDK_MULTI_ACCOUNT = 10001,
    ERROR_SDK_CONFLICT = 10002,
    ERROR_SDK_REPEAT = 10003,
}
