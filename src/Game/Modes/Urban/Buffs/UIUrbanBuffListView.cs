/*
 * Lists the buffs that the active chapter reports as chosen, with a note and a different hint when
 * there are none.
 */
namespace Game.Modes.Urban;

/// <summary>The buffs chosen in this run.</summary>
public sealed class UIUrbanBuffListView : UIBaseView<UIUrbanBuffListComponents>
{
    protected override void RefreshLocalizationFunction()
    {
        var buffs = UrbanActivatingChapterProxy.GetInstance().ChosenBuffs();
        Ui.None.Active = buffs.Count == 0;
        Ui.List.Show(buffs, buffs.Count > 0 ? "urban_buff_hint" : "urban_buff_none");
    }
}
