namespace Game.Modes.Urban;

/// <summary>What a kind of item does. By itself it only introduces its owner, which is all that doors, fires and signs do.</summary>
public class UrbanItemLogic(UrbanItem owner)
{
    protected UrbanItem Owner { get; } = owner;

    protected CityWarSystem Map => Owner.Map;

    /// <summary>The piece has come to the item.</summary>
    public virtual void OnTrigger() => UIManager.GetInstance().Open<UIUrbanItemUseView>(new UIUrbanItemModel(Owner));

    /// <summary>The player has confirmed it.</summary>
    public virtual void OnUse(bool isDoubled)
    {
    }

    /// <summary>The battle that it started was won.</summary>
    public virtual void OnSettlement()
    {
    }
}
