/*
 * Shows the rival whose uid the square carries and starts the fight. Opening the view subscribes
 * its refresh to resource output changes and has ManorSystem check the targets. Each refresh looks
 * the rival up again in the current period, so the view keeps no copy, and the button hands the
 * square to ManorSystem.Challenge.
 */
namespace Game.Modes.Manor;

/// <summary>The rival on a challenge square. Anybody may look; fighting takes the piece on the square and the landing's action.</summary>
public sealed class UIManorChallengeGPView : UIBaseView<UIManorChallengeGPComponents, UIManorSquareModel>
{
    private static ManorSystem Manor => ManorSystem.GetInstance();

    public override UIModel CreateSample() => ManorSample.Square(ManorItemLogicType.Challenge);

    protected override void OnLoadedFunction()
    {
        Ui.Challenge.Clicked.Add(OnClickChallengeButton);
        Ui.LineUp.Clicked.Add(() => ManorSystem.OpenAttackingRolesSelectView());
        Ui.Help.Clicked.Add(() => UIManorInfoView.Show("PVP战斗规则标题key01", "PVP战斗规则说明key01"));
    }

    protected override void OnOpenFunction()
    {
        MSG_MANOR_RESOURCE_OUTPUT_CHANGED.Listen(OpenScope, RefreshLocalizationFunction);
        Manor.CheckChallengeTargetData();
    }

    protected override void RefreshLocalizationFunction()
    {
        // A square without a stored rival yields null, which shows the Nobody part and ends the
        // refresh early.
        var rival = ManorProxy.CurrentStorageHelper.GetChallengeTargetPlayerData(Model.Square.ChallengeTargetUID);
        (Ui.Rival.Active, Ui.Nobody.Active) = (rival != null, rival == null);
        // Null is passed only when there is a rival, the landing's action is unused and the piece
        // stands on this square; otherwise the text key is passed.
        Ui.Challenge.RestsFor(rival != null && ManorProxy.CurrentStorageHelper.CanActOn(Model.Square) ? null : "manor_land_first");
        if (rival == null)
        {
            return;
        }

        Ui.Who.HeadButton.ShowsPlayer(RankType.Manor, Model.Square.ChallengeTargetUID);
        Ui.Who.RefreshUI(rival.Look(), OperationData.ReadRTSOperationData(rival.FightData));
        Ui.Award.Text = $"{(long)(rival.WinCoinNum * Manor.Stake)}";
        // The slots number MaxRoleCount whatever the team's size; a team of two leaves the last
        // two refreshed with null.
        Ui.Heroes.Show([.. Enumerable.Range(0, ManorProxy.MaxRoleCount)], (slot, place) =>
        {
            slot.Root.Refresh(rival.RoleData.ElementAtOrDefault(place)?.ToItemData());
            slot.Root.SetPlusIconAlpha(interactable: false);
        });
    }

    private void OnClickChallengeButton()
    {
        // The picker would close with the screen that it was opened from.
        CloseSelf();
        Manor.Challenge(Model.Square);
    }
}
