namespace VURUD.Util;

/// <summary>Lets asynchronous code on the main thread await a web request, a routine or whatever else ends.</summary>
public static class AsyncExtsion
{
    public static CustomAwaiter<T> GetAwaiter<T>(this T operation) where T : IWaitable => new(operation);
}
