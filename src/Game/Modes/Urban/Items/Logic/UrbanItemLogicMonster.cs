namespace Game.Modes.Urban;

/// <summary>Defenders, who stand in the way until their level is won.</summary>
public sealed class UrbanItemLogicMonster(UrbanItem owner) : UrbanItemLogic(owner)
{
    public override void OnUse(bool isDoubled) =>
        UIManager.GetInstance().Open<UIUrbanChooseRoleView>(new UIUrbanChooseRoleModel(levelID: Owner.Parameter(0), Owner.ID));

    public override void OnSettlement() => Owner.Dying();
}
