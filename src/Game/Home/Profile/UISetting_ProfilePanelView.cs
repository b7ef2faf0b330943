using System.Globalization;

namespace Game.Home;

/// <summary>The profile tab: statistics, the way to the world map and the medals of the lands.</summary>
public sealed class UISetting_ProfilePanelView : UIBaseView<UISetting_ProfilePanelComponents>
{
    private const float LockedAlpha = 0.55f;

    protected override void OnLoadedFunction() => Ui.WorldMap.Clicked.Add(() => UIManager.GetInstance().Open<UIWorldMapView>());

    protected override void OnOpenFunction() => Ui.MapDot.Watch(WorldMapProxy.GetInstance().HasNotReceived);

    protected override void RefreshLocalizationFunction()
    {
        Ui.Facts.Show(ProfileFact.All, ShowFact);
        Ui.Medals.Show(LevelCatalogue.Lands.dataList, ShowMedal);
        if (LevelCatalogue.Lands.GetWorldMapTableData(WorldMapProxy.CurrentLandID) is { } land)
        {
            Ui.LandName.Key = land.mapTitleKey;
            Ui.Street.Land = land.mainLandID;
            Ui.Boss.Figure = land.Boss;
            Ui.Houses.Show(land.Houses, (house, figure) => house.Root.ShowHouse(figure, land));
        }
    }

    private static void ShowFact(UISetting_ProfilePanelComponents.Fact card, ProfileFact fact)
    {
        var isOpen = fact.SystemId == "" || SystemManagement.IsSystemOpen(fact.SystemId);
        card.Icon.Show(isOpen ? fact.Icon : "icon-lock");
        card.Icon.Alpha = card.Value.Alpha = isOpen ? 1 : LockedAlpha;
        card.Title.Key = fact.NameKey;
        card.Value.Text = isOpen ? fact.Read() : Localization.Format("profile_not_yet");
        var tip = isOpen ? fact.NameKey + "_tip" : TableDatas.GetSystemUnlockTipsKey(fact.SystemId);
        card.Root.Clicked.Set(() => UITipsHelper.DisplayTips(UITipsType.Text, tip, card.Icon.Position));
    }

    private static void ShowMedal(UISetting_ProfilePanelComponents.Medal medal, WorldMapTableData land)
    {
        var clearedAt = WorldMapProxy.GetInstance().GetWorldMapItemData(land.mainLandID).EndTimeStamp;
        medal.Icon.Show(land.chapterBadge);
        medal.Icon.Color = Theme.ColorOf(clearedAt > 0 ? "white" : "room-locked");
        medal.Title.Key = land.medalName;
        medal.Title.Color = Theme.ColorOf(clearedAt > 0 ? "white" : "tab-locked");
        medal.Date.Text = clearedAt > 0 ? TimeHelper.ConvertLong2DT(clearedAt).ToString("yyyy.MM.dd", CultureInfo.InvariantCulture) : "";
    }
}
