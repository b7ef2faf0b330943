/*
 * Opens and closes the stronghold as the scene of the GameHunt state. Open first has the store
 * check for unlocks, then reports the altars, leaves the main screen and shows the main view;
 * Close takes that view away again.
 */
namespace Game.Modes.Stronghold;

/// <summary>A stay in the stronghold.</summary>
public sealed class StrongholdLevel : SingletonObject<StrongholdLevel>, IModeScene
{
    public const int AltarsTab = 0;
    public const int SacrificeTab = 1;

    [GameStep(GamePhase.Start, 22, 2)]
    public void Register() => GameControl.State<GameHunt>().Scene = this;

    public void Open(object? parameter)
    {
        var store = StrongholdProxy.GetInstance();
        store.CheckUnlock();
        // Two altars, one at level 3 with role 12 and one at level 1 without a hero, are sent as
        // 3&12,1&0.
        BIEventHelper.SendEvent(
            "Dragonblood", ("blood_have", string.Join(',', store.Altars.Select(altar => $"{altar.Record.Level}&{altar.Record.Troop}"))));
        UIManagerExtension.LeaveMainScreen();
        UIManager.GetInstance().Open<UIStrongholdMainView>();
        SoundManager.GetInstance().PlayMusic("home");
        if (parameter is SacrificeTab)
        {
            UIManager.GetInstance().Open<UISacrificeView>();
        }
    }

    public void Update()
    {
    }

    public void Close() => UIManager.GetInstance().Close<UIStrongholdMainView>();
}
