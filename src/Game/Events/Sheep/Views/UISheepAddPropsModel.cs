namespace Game.Events.Sheep;

public sealed class UISheepAddPropsModel(int currency) : UIModel
{
    public int Currency { get; } = currency;
}
