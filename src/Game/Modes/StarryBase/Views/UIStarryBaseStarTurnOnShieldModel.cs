/*
 * Names the star to shield and what to run after success.
 */
namespace Game.Modes.StarryBase;

public sealed class UIStarryBaseStarTurnOnShieldModel(int starID, Action? onSuccessCB) : UIModel
{
    public int starID { get; } = starID;

    public Action? onSuccessCB { get; } = onSuccessCB;
}
