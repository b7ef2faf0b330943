/// <summary>The map item that the piece has come to.</summary>
public sealed class UIUrbanItemModel(UrbanItem item) : UIModel
{
    public UrbanItem Item { get; } = item;

    public static UIUrbanItemModel Sample(int type) =>
        new(CityWarScene.GetInstance().BeginSample().itemManager.GetItems().First(item => item.Type == type));
}
