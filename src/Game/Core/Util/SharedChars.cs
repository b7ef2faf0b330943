using System.Buffers;
using Newtonsoft.Json;

namespace Game.Core;

/// <summary>Lends the JSON writer its buffers from the runtime's own pool.</summary>
internal sealed class SharedChars : IArrayPool<char>
{
    public static readonly SharedChars Instance = new();

    public char[] Rent(int minimumLength) => ArrayPool<char>.Shared.Rent(minimumLength);

    public void Return(char[]? array)
    {
        if (array != null)
        {
            ArrayPool<char>.Shared.Return(array);
        }
    }
}
