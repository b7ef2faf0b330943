namespace Game.Modes.Urban;

/// <summary>The map item that the piece has come to.</summary>
public sealed class UIUrbanItemModel(UrbanItem item) : UIModel
{
    public UrbanItem Item { get; } = item;

    /// <summary>An item of the first chapter, of that type if one is left.</summary>
    public static UIUrbanItemModel Sample(int type) =>
        new(CityWarScene.GetInstance().BeginSample().itemManager.GetItems().MaxBy(item => item.Type == type)!);
}
