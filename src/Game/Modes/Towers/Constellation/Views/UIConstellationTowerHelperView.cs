namespace Game.Modes.Towers;

/// <summary>The rules of the constellations' towers, and on which days each is open.</summary>
public sealed class UIConstellationTowerHelperView : UIBaseView<UIConstellationTowerHelperComponents>
{
    protected override void RefreshLocalizationFunction() => Ui.Days.Text = string.Join(
        '\n', ConstellationTowerLevelTableDatas.TableDic.Keys.Select(
            type => $"{Rows<CollectionGroupTableData>.Get(type).Name}  {UIConstellationTowerMainView.OpenDays(type)}"));
}
