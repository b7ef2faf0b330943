namespace Game.Tests;

/// <summary>A new player on the main screen at noon, with the fight standing still so that only the test earns anything.</summary>
public abstract class GrowthTest : IDisposable
{
    protected GrowthTest() => HoldFight();

    protected TestGame Game { get; } = TestGame.Boot(new DateTimeOffset(2027, 3, 27, 12, 0, 0, TimeSpan.Zero));

    protected static UIManager Views => UIManager.GetInstance();

    protected static OperationData Attack => Player.GetInstance().MainRoleProperty![GameConstants.COMBAT_ATTRIBUTE_ATTACK_POWER];

    public void Dispose() => Game.Dispose();


    protected void Unlock(params string[] systemIds)
    {
        Array.ForEach(systemIds, SystemManagement.GetInstance().ActiveOpenSystem);
        Game.Play(1.5);
    }

    protected void Tap(params string[] widgets) => Game.TapInTurn(widgets, pause: 0.6);

    protected void EnterFloor(UICastleItemType floor, string systemId)
    {
        Unlock(SystemIds.CastleTab, systemId);
        MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)MainTab.Castle, null);
        Game.Play(1);
        Tap($"Floor{floor}");
    }

    protected void Sleep(double hours) => Game.Skip(TimeSpan.FromHours(hours));

    protected void SetClockOff(double hours)
    {
        Game.Host.Clock.UtcNow += TimeSpan.FromHours(hours);
        ServerTimeManager.Instance.UpdateServerTime();
        Game.Play(1.5);
    }

    protected void Restart(double hoursAway)
    {
        Game.Restart(TimeSpan.FromHours(hoursAway));
        HoldFight();
    }

    private static void HoldFight() => MSG_EPISODE_PAUSE.Post(true);
}
