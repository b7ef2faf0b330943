/*
 * Runs the trial's main screen, from which the player picks a team, starts a fight or opens the
 * ranking. Opening requests the standings, and the refresh message, which follows an answer as
 * well as a failure, redraws the screen. The same message comes after a new team or a claimed
 * chest.
 */
using Game.Union;

namespace Game.Modes.DestroyBuilding;

/// <summary>Today's skyline, the team that goes at it, and the chests that the best run has earned.</summary>
public sealed class UIDestroyBuildingView : UIBaseView<UIDestroyBuildingComponents>
{
    private static DestroyBuildingSystem Trial => DestroyBuildingSystem.GetInstance();

    protected override void OnLoadedFunction()
    {
        Ui.RoleBtn.Clicked.Add(Trial.OpenRolesSelectView);
        Ui.EnterBtn.Clicked.Add(Trial.EnterBattle);
        Ui.RankBtn.Clicked.Add(() => UIManager.GetInstance().Open<UIRankDetailView>(new UIRankModel(RankType.DestroyBuilding)));
        Ui.TipsBtn.Clicked.Add(() => UIInfoTextScrollView.Show("每日考验帮助key1", "每日考验帮助key2"));
    }

    protected override void OnOpenFunction()
    {
        MSG_DESTROY_BUILDING_REFRESH_UI.Listen(OpenScope, RefreshLocalizationFunction);
        // On a new day the standings are asked for again, and the message that follows redraws the
        // screen with the new skyline.
        MSG_PAST_DAYS.Listen(OpenScope, _ => Trial.RequestRankData());
        Trial.RequestRankData();
        Ui.Tower.PopIn(from: 0.6f);
    }

    protected override void RefreshLocalizationFunction()
    {
        // Has to run before the team is read: it stores the main levels' team if none is chosen,
        // so that team[0] below exists.
        Trial.LoadFromRts();
        var (skyline, team) = (SkyLineInfo.Today, Trial.UIRoleIDs);
        var top = Trial.GetServerRankData()?.rankData.FirstOrDefault();
        Ui.Tower.Show(skyline.Picture);
        Ui.Leader.ShowRole(team[0]);
        Ui.SkylineName.Text = $"{UnionBossInfoTable.DayName(skyline.Id)}: {Localization.Format(skyline.Name)}";
        Ui.Best.Text = $"{Localization.Format("世界BOSS玩法标题4")}{Trial.GetHighestDamage().ToString(2)}/{top?.GetInfo() ?? "----"}";
        Ui.Self.RefreshUI(PlayerLook.Own, RoleProxy.GetInstance().GetAllPvpPower(team), Trial.GetHighestDamage().ToString(2));
        // curRank counts from 0, so the leader's 0 is shown as 1, which leaves 0 free for a player
        // without a rank.
        Ui.Rank.Show(Trial.IsRanked ? Trial.GetCurData().curRank + 1 : 0);
        Ui.Track.Value = Trial.GetRewordSliderValue();
        Ui.Chests.Show(skyline.Chests(), (cell, chest) => cell.Root.Open(chest));
    }
}
