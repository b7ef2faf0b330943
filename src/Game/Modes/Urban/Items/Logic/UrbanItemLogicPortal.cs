namespace Game.Modes.Urban;

/// <summary>Puts the piece on the other portal of its pair.</summary>
public sealed class UrbanItemLogicPortal(UrbanItem owner) : UrbanItemLogic(owner)
{
    public override void OnUse(bool isDoubled)
    {
        if (Map.itemManager.GetItem(Owner.Parameter(0)) is { } pair)
        {
            Map.role.PlaceOn(pair.Pos);
            Map.Arrive();
            Map.Flare(pair.Pos, pair.Config.ActivationEffects);
        }
    }
}
