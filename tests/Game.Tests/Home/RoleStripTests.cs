/*
 * Checks the strip of four team slots on the main view: its statuses, red points and guide hand.
 * Unlocks decide which slots are open, LineUp fills the team, and posted level and team messages
 * move the statuses. The results are read through Main.RoleStrip.
 */
using static Game.Home.UIMain_RoleItemContentView;
using static Game.Home.UIMain_RoleItemContentView.eMainView_RoleItem_Status;

namespace Game.Tests;

public sealed class RoleStripTests : HomeTest
{
    private static eMainView_RoleItem_Status[] Statuses => [.. Main.RoleStrip.Slots.Select(slot => slot.CurrentStatus)];

    [Fact]
    public void TheStripAppearsWithTheTeamAndPointsAtItselfUntilTheFirstTap()
    {
        Assert.False(Game.IsShown("RoleStrip"));
        Unlock(SystemIds.Team, SystemIds.TeamSlot2);
        Assert.Equal([Fight, Empty, Locked, Locked], Statuses);
        Assert.True(Game.IsShown("RoleStrip/GuideHand"));

        // A tap on a locked slot gives only the tip and must leave the guide hand; the tap on the
        // free slot below is the one that ends it.
        Tap("RoleSlot2/Frame");
        Assert.Equal([UnlockTip(SystemIds.TeamSlot3)], Toasts);
        Assert.True(Game.IsShown("RoleStrip/GuideHand"));

        Tap("RoleSlot1/Frame");
        Assert.Equal(2, Views.GetPanelView<UIChooseRoleView>().Model.MaxRoleCount);
        Views.Open<UIMainView>();
        Assert.False(Game.IsShown("RoleStrip/GuideHand"));
    }

    [Fact]
    public void AFreePlaceLightsUpWhenThereIsAHeroForIt()
    {
        Unlock(SystemIds.Team, SystemIds.TeamSlot2, SystemIds.TeamSlot3);
        RoleProxy.GetInstance().AddOneRole(101, notify: true);

        Assert.Equal([false, true, false, false], Main.RoleStrip.Slots.Select(slot => slot.HasRedpoint));
    }

    [Fact]
    public void TheStripFollowsTheFightAndStartsOverWithTheLevel()
    {
        Unlock(SystemIds.Team, SystemIds.TeamSlot2);
        // The default role holds the first slot, so 102 falls on the third, which is not unlocked
        // and stays Locked.
        LineUp(101, 102);
        Assert.Equal([Fight, Idle, Locked, Locked], Statuses);

        MSG_LEVEL_ROLE_DEDUCTLIFE.Post(Player.Default_RoleID);
        MSG_ROLE_TEAM_SWITCH_ACTIVE_ROLE.Post(1, default, 0.5f);
        // Slots run from 0 to 3, so 4 matches none of them and must change nothing.
        MSG_ROLE_TEAM_SWITCH_ACTIVE_ROLE.Post(4, default, 0.5f);
        Assert.Equal([Die, Fight, Locked, Locked], Statuses);

        MSG_EPISODE_UPDATE.Post(LevelHelper.GetInstance().CurrentEpisodeID, GameConstants.EPISODE_STATE_ENTRY);
        Assert.Equal([Fight, Idle, Locked, Locked], Statuses);

        // After the view is closed a lost life must no longer reach the strip, so the first slot
        // keeps Fight.
        Views.Open<UIMainView>();
        Views.Close<UIMainView>();
        MSG_LEVEL_ROLE_DEDUCTLIFE.Post(Player.Default_RoleID);
        Assert.Equal(Fight, Statuses[0]);
    }

    /// <summary>
    /// The saved line-up is loaded before the newcomers are appended, which keeps the roles already
    /// in it, and the heroes themselves are added afterwards.
    /// </summary>
    private static void LineUp(params int[] newcomers)
    {
        var lineup = ChooseRoleProxy.GetInstance();
        lineup.LoadFromRts();
        lineup.UIRoleIDs.AddRange(newcomers);
        lineup.SaveToRts();
        Array.ForEach(newcomers, id => RoleProxy.GetInstance().AddOneRole(id, notify: true));
    }
}
