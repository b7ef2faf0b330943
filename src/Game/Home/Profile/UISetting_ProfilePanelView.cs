/*
 * Fills the profile tab with fact cards, one medal for each land and the picture of the current
 * land. RefreshLocalizationFunction sets the texts and pictures, handing ShowFact and ShowMedal to
 * the lists as the fillers of single entries. The medals and the current land both draw on
 * LevelCatalogue.Lands, while the player's progress comes from WorldMapProxy.
 */
using System.Globalization;

namespace Game.Home;

/// <summary>The profile tab: statistics, the way to the world map and the medals of the lands.</summary>
public sealed class UISetting_ProfilePanelView : UIBaseView<UISetting_ProfilePanelComponents>
{
    protected override void OnLoadedFunction() => Ui.WorldMap.Clicked.Add(() => UIManager.GetInstance().Open<UIWorldMapView>());

    protected override void OnOpenFunction() => Ui.MapDot.Watch(WorldMapProxy.GetInstance().HasNotReceived);

    protected override void RefreshLocalizationFunction()
    {
        Ui.Facts.Show(ProfileFact.All, ShowFact);
        Ui.Medals.Show(LevelCatalogue.Lands.dataList, ShowMedal);
        // An ID without a row in the table leaves the land's name, street, boss and houses as they
        // were; facts and medals are refreshed all the same.
        if (LevelCatalogue.Lands.GetWorldMapTableData(WorldMapProxy.CurrentLandID) is { } land)
        {
            Ui.LandName.Key = land.mapTitleKey;
            Ui.Street.Land = land.backgroundImage_lead;
            Ui.Boss.Figure = land.Boss;
            Ui.Houses.Show(land.Houses, (house, figure) => house.Root.ShowHouse(figure, land));
        }
    }

    private static void ShowFact(UISetting_ProfilePanelComponents.Fact card, ProfileFact fact)
    {
        card.Icon.Show(fact.Icon);
        card.Title.Key = fact.NameKey;
        card.Value.Text = fact.Read();
        // The tip's key is built from the name's key, so a fact named "x" needs a text "x_tip" as
        // well.
        card.Root.Clicked.Set(() => UITipsHelper.DisplayTips(UITipsType.Text, fact.NameKey + "_tip", card.Icon.Position));
    }

    private static void ShowMedal(UISetting_ProfilePanelComponents.Medal medal, WorldMapTableData land)
    {
        // The end stamp alone decides whether a land counts as cleared: above zero gives white,
        // zero the locked colours.
        var clearedAt = WorldMapProxy.GetInstance().GetWorldMapItemData(land.mainLandID).EndTimeStamp;
        medal.Icon.Show(land.chapterBadge);
        medal.Icon.Color = Theme.ColorOf(clearedAt > 0 ? "white" : "room-locked");
        medal.Title.Key = land.medalName;
        medal.Title.Color = Theme.ColorOf(clearedAt > 0 ? "white" : "tab-locked");
        // The invariant culture keeps the Gregorian calendar, which the player's own culture might
        // replace with other year numbers.
        medal.Date.Text = clearedAt > 0 ? TimeHelper.ConvertLong2DT(clearedAt).ToString("yyyy.MM.dd", CultureInfo.InvariantCulture) : "";
    }
}
