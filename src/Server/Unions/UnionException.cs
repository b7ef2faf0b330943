namespace Server.Unions;

/// <summary>Ends a union request with a result code, and undoes whatever it has changed.</summary>
public sealed class UnionException(UnionResult result) : Exception(result.ToString())
{
    public UnionResult Result { get; } = result;

    public static void Unless(bool condition, UnionResult result)
    {
        if (!condition)
        {
            throw new UnionException(result);
        }
    }
}
