namespace Game.Events.Fair;

public sealed class UIActivityThemeMysticDetailModel(int id) : UIModel
{
    public int ID { get; } = id;

    /// <summary>A look at a reward, without the buttons.</summary>
    public bool IsTip { get; init; }
}
