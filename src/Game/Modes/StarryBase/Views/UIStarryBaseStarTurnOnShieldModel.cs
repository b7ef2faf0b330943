namespace Game.Modes.StarryBase;

public sealed class UIStarryBaseStarTurnOnShieldModel(int starID) : UIModel
{
    public int starID { get; } = starID;
}
