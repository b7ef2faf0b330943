/*
 * Sets the common ground for the growth tests: a fixed starting time, a paused fight and helpers
 * that pass time in different ways. Sleep skips time in the running game, Restart spends it
 * closed, and SetClockOff shifts the device's clock alone.
 */
using Game.Events.Stomp;

namespace Game.Tests;

/// <summary>A new player on the main screen at noon, with the fight standing still so that only the test earns anything.</summary>
public abstract class GrowthTest : PlayTest
{
    /// <summary>
    /// Tests count on this moment: thirteen hours of sleep pass midnight, and the summer time zone
    /// in IdleRewardTests changes its clock the following night.
    /// </summary>
    private static readonly DateTimeOffset Noon = new(2027, 3, 27, 12, 0, 0, TimeSpan.Zero);

    protected GrowthTest() : base(Noon) => TestGame.PauseFight();

    protected static OperationData Attack => Player.GetInstance().MainRoleProperty![GameConstants.COMBAT_ATTRIBUTE_ATTACK_POWER];

    protected static MonsterStompServiceLogic Stomp => PurchaseEventMonsterStompProxy.GetInstance().Game.Logic!;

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
        // A restarted game fights again, which would earn gold.
        TestGame.PauseFight();
    }

    protected void PlayStomp()
    {
        Sleep(7 * 24);
        Unlock(SystemIds.PurchaseEvents);
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        Game.Play(1);
        MSG_GAMESTATE_TRANS_2_MONSTER_STOMP.Post(1);
        MSG_MONSTER_STOMP_PLAY.Post();
        // The pattern also waits out a Logic that is still null.
        Game.Until(() => Stomp is { Gaming: true }, "the game");
    }
}
