namespace Game.UI;

/// <summary>What takes the most room of its kind, for the samples of views.</summary>
public static class Longest
{
    public const string NickName = "Mighty Marzipan";

    public static OperationData Amount { get; } = OperationData.Create(1.2897f, 20);

    /// <summary>The row whose text is the longest in the present language.</summary>
    public static T Of<T>(IEnumerable<T> rows, Func<T, string> keyOf) => rows.MaxBy(row => Localization.Format(keyOf(row)).Length)!;
}
