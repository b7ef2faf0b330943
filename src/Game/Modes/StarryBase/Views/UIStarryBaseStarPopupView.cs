/*
 * Serves as a question before an occupation is given up and as a notice after one has ended, with
 * IsOver choosing between the two sets of buttons. The figures come from the entry that the model
 * carries, not from a new look at the room. Agreeing to the question closes the dialog and leaves
 * the work to UIStarryBaseStarPresenter, either to end the occupation or to end it and move to a
 * new star.
 */
using static Game.Modes.StarryBase.StarryBasePlayerInfoModelHelper;
using static Game.Modes.StarryBase.UIStarryBaseStarPopupModel.Type;

namespace Game.Modes.StarryBase;

/// <summary>The end of an occupation: asks before one is given up, and tells of one that was lost or completed.</summary>
public sealed class UIStarryBaseStarPopupView : UIBaseView<UIStarryBaseStarPopupComponents, UIStarryBaseStarPopupModel>
{
    private StarryBasePlayerInfoModel Entry => Model.playerInfoModel;

    private bool IsOver => Model.type is LostStarryBase or CompleteOccupation;

    /// <summary>
    /// For a lost star the model names the ID apart from the entry, so planet, income and loss must
    /// go by this property and not by Entry.StarID.
    /// </summary>
    private int StarID => Model.type == LostStarryBase ? Model.starID_lostStarryBase : Entry.StarID;

    public override UIModel? CreateSample() => StarrySamples.Room(own => new UIStarryBaseStarPopupModel(ActiveEndOccupation, own));

    protected override void OnLoadedFunction()
    {
        Ui.Cancel.Clicked.Add(CloseSelf);
        Ui.Confirm.Clicked.Add(CloseSelf);
        Ui.EndOccupy.Clicked.Add(OnClickEndOccupyButton);
        Ui.WarReport.Clicked.Add(() =>
        {
            CloseSelf();
            UIManager.GetInstance().Open<UIStarryBaseWarReportView>(
                new UIStarryBaseWarReportModel(StarryBaseSystem.GetInstance().GetPlayerInfoModel(), Model.holdStartTime));
        });
    }

    protected override void OnOpenFunction()
    {
        // The star view keeps the holder it last looked up, so it would go on showing an
        // occupation that has ended.
        if (IsOver)
        {
            UIManager.GetInstance().Close<UIStarryBaseStarView>();
        }

        // Only a loss is reported from here, once for each opening.
        if (Model.type == LostStarryBase)
        {
            BIEventHelper.SendStarryEvent_EndOccupy(
                BIEventHelper.eEndOccupyType.LostStarryBase,
                StarID,
                GetOccupyTime(Entry, activeOut: false),
                FinalSettlement(StarID, Entry, activeOut: false));
        }

        Ui.Remaining.Start(Entry);
        Ui.Planet.Show(StarryBaseSystem.GetInstance().GetStarTableData(StarID)?.iconName);
    }

    protected override void RefreshLocalizationFunction()
    {
        var seconds = GetOccupyTime(Entry, activeOut: false);
        // Measures the time as an ending by the player's own hand would count it. A result below 1
        // switches the question from key02 to key03.
        var isTooFresh = GetOccupyTime(Entry, activeOut: true) < 1;
        var (title, story) = Model.type switch
        {
            LostStarryBase => ("据点弹窗key11", "据点弹窗key12"),
            CompleteOccupation => ("据点弹窗key16", "据点弹窗key17"),
            _ => ("据点弹窗key01", isTooFresh ? "据点弹窗key03" : "据点弹窗key02"),
        };
        Ui.Panel.Title.Key = title;
        Ui.Story.Format(story, StarryBaseSystem.ObtainProfitMinTime / TimeHelper.SecondsPerHour);
        // Whole hours and the minutes left over: 7500 seconds give 2 and 5.
        Ui.OccupyTime.Format(
            "据点弹窗key13", seconds / TimeHelper.SecondsPerHour, seconds % TimeHelper.SecondsPerHour / TimeHelper.SecondsPerMinute);
        var income = FinalSettlement(StarID, Entry, activeOut: false, out var incomeText);
        Ui.Income.Text = IsOver
            ? Localization.Format("据点弹窗key14", Coin, income)
            : Localization.Format("据点主界面key16", Coin + incomeText);
        // The notice of a loss turns the sign, so that an amount of 50 reads as -50; the other
        // types show the amount as it comes.
        var lost = FinalLost(StarID, Entry);
        Ui.Lost.Text = Model.type == LostStarryBase
            ? Localization.Format("据点弹窗key15", Coin, $"<color=#{LossColor}>{-lost}</color>")
            : Localization.Format("据点弹窗key18", Coin, lost);
        Ui.OccupyTime.Active = Ui.WarReport.Active = Model.type == LostStarryBase;
        Ui.Lost.Active = Ui.Confirm.Active = IsOver;
        Ui.Cancel.Active = Ui.EndOccupy.Active = !IsOver;
        // Relies on the Start call in OnOpenFunction; a countdown that is not running stays
        // hidden.
        Ui.Remaining.Active = !IsOver && Ui.Remaining.IsRunning;
    }

    private void OnClickEndOccupyButton()
    {
        CloseSelf();
        // EndOccupy is hidden once IsOver holds, so the only other type that gets here is the move
        // to a new star.
        if (Model.type == ActiveEndOccupation)
        {
            UIStarryBaseStarPresenter.EndOccupation(Entry);
            return;
        }

        UIStarryBaseStarPresenter.EndOccupationThenOccupyNew(
            Entry, Model.starID_new, Model.onActiveEndOccupationThenOccupyNewCB);
    }
}
