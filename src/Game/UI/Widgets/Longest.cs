namespace Game.UI;

/// <summary>What takes the most room of its kind, for the samples of views.</summary>
public static class Longest
{
    public const string NickName = "Mighty Marzipan";

    public static OperationData Amount { get; } = OperationData.Create(1.2897f, 20);
}
