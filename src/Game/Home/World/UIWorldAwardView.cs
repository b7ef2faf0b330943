/*
 * Previews one land's prize from the table row in its model. RefreshLocalizationFunction fills the
 * whole screen, pictures included, and Continue dismisses it.
 */
namespace Game.Home;

/// <summary>Shows on arrival what clearing a land will bring; it grants nothing.</summary>
public sealed class UIWorldAwardView : UIBaseView<UIWorldAwardComponents, UIWorldAwardModel>
{
    public override UIModel CreateSample() =>
        new UIWorldAwardModel(SampleRewards.Richest(LevelCatalogue.Lands.dataList, land => land.dropID_award));

    protected override void OnLoadedFunction() => Ui.Continue.Clicked.Add(Dismiss);

    protected override void RefreshLocalizationFunction()
    {
        var land = Model.worldMapTableData;
        Ui.Street.Land = land.mainLandID;
        Ui.Medal.Show(land.chapterBadge);
        Ui.Boss.Figure = land.Boss;
        // The land's name is translated first and then placed into the translated title.
        Ui.Title.Format("通关奖励key01", Localization.Format(land.mapTitleKey));
        Ui.Prizes.ShowDrop(land.dropID_award);
    }
}
