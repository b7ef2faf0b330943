namespace Game.Config;

/// <summary>Cuts the behaviour-tree container (a count, a start and a length for each tree, then the texts) into its trees.</summary>
public static class BehaviorAnalysisBin
{
    public static void AnalysisData(byte[] byteData, Action<byte[]>? callBack)
    {
        var index = new ByteBufferRead(byteData);
        var count = index.ReadInt32();
        for (var i = 0; i < count; i++)
        {
            var start = index.ReadInt32();
            var length = index.ReadInt32();
            if (index.outRange > 0 || start < 0 || length < 0 || (long)start + length > byteData.Length)
            {
                throw new InvalidDataException($"Behaviour tree {i} of {count} lies outside its container of {byteData.Length} bytes.");
            }

            callBack?.Invoke(byteData[start..(start + length)]);
        }
    }
}
