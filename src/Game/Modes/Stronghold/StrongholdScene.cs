/*
 * Leaves the main screen for the stronghold's main view, on the tab that GameHunt was entered
 * with, or on the altars when the parameter is no whole number.
 */
namespace Game.Modes.Stronghold;

/// <summary>A stay in the stronghold.</summary>
public sealed class StrongholdScene : SingletonObject<StrongholdScene>, IModeScene
{
    [GameStep(GamePhase.Start, 22, 2)]
    public void Register() => GameControl.State<GameHunt>().Scene = this;

    public void Open(object? parameter)
    {
        UIManagerExtension.LeaveMainScreen();
        UIManager.GetInstance().Open<UIStrongholdMainView>(new UIStrongholdMainModel(parameter as int? ?? UIStrongholdMainModel.AltarsTab));
        SoundManager.GetInstance().PlayMusic("home");
    }
}
