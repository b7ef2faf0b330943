namespace Protocol;

/// <summary>The "Result" values of game API replies that carry an outcome.</summary>
public static class ApiResult
{
    public const int Success = 10000;
}
