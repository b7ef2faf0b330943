namespace Game.Modes.Stronghold;

/// <summary>The altar that a pop-up is about.</summary>
public sealed class UIStrongholdModel(StrongholdEntity altar) : UIModel
{
    public StrongholdEntity entity { get; } = altar;

    public static UIStrongholdModel Sample()
    {
        var altars = StrongholdProxy.GetInstance().Altars;
        altars[0].Record.Unlocked = altars[1].Record.Unlocked = true;
        altars[0].Record.Troop = RoleProxy.GetInstance().CurrentRoleID;
        return new UIStrongholdModel(altars[0]);
    }
}
