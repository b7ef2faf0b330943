namespace Game.Meta;

/// <summary>The choices are ids of common items; an empty list is not shown. The callback gets the chosen wing and weapon, or 0.</summary>
public sealed class UIWishPoolModel(Action<int, int> callback) : UIModel
{
    public int[] WingsID { get; init; } = [];

    public int[] GodWeaponsID { get; init; } = [];

    public Action<int, int> Callback { get; } = callback;
}
