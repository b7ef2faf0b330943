namespace Game.Modes.Urban;

/// <summary>An altar, which is gone once one of its buffs is taken.</summary>
public sealed class UrbanItemLogicChooseBuff(UrbanItem owner) : UrbanItemLogic(owner)
{
    public override void OnTrigger() => UIManager.GetInstance().Open<UIUrbanChooseBuffView>(new UIUrbanItemModel(Owner));

    public override void OnUse(bool isDoubled) => Owner.Dying();
}
