namespace Game.Modes.Manor;

/// <summary>The rival on a challenge square. Anybody may look; fighting takes the piece on the square and the landing's action.</summary>
public sealed class UIManorChallengeGPView : UIBaseView<UIManorChallengeGPComponents, UIManorSquareModel>
{
    public override UIModel CreateSample() => ManorSample.Square(ManorItemLogicType.Challenge);

    protected override void OnLoadedFunction()
    {
        Ui.Challenge.Clicked.Add(() => ManorChallenges.Fight(Model.Square));
        Ui.LineUp.Clicked.Add(() => ManorChallenges.ChooseTeam(onSaved: null));
        Ui.Help.Clicked.Add(() => UIInfoTextScrollView.Show("PVP战斗规则说明key01"));
    }

    protected override void OnOpenFunction()
    {
        MSG_MANOR_RESOURCE_OUTPUT_CHANGED.Listen(OpenScope, ShowNewRival);
        ManorChallenges.CheckChallengeTargetData();
    }

    protected override void RefreshLocalizationFunction()
    {
        var rival = ManorProxy.Period.TargetOf(Model.Square);
        (Ui.Rival.Active, Ui.Nobody.Active) = (rival != null, rival == null);
        Ui.Challenge.Interactable = rival != null && ManorProxy.Period.CanActOn(Model.Square);
        if (rival == null)
        {
            return;
        }

        Ui.Who.RefreshUI(rival.Look(), OperationData.ReadRTSOperationData(rival.FightData));
        Ui.Award.Text = $"{(long)(rival.WinCoinNum * ManorChallenges.Stake)}";
        Ui.Heroes.Show([.. rival.RoleData], (card, hero) =>
            card.Root.Show(new RoleCardState((int)hero.ItemId, (int)hero.PropLevel, (int)hero.StarLevel)));
    }

    // After a fight the square is filled again at once, which must not show on the way to the replay.
    private void ShowNewRival()
    {
        if (Ui.Nobody.Active)
        {
            RefreshLocalizationFunction();
        }
    }
}
