/*
 * Shows the aquarium's water, level and summed bonuses, and leads to its help, upgrade and detail
 * views. While it is open, messages about an added fish or a finished upgrade redraw it, so
 * changes made in the other views appear here without reopening.
 */
namespace Game.Modes.Fishing;

/// <summary>The aquarium, with its fish swimming and the sum of what they give.</summary>
public sealed class UIFishbowlView : UIBaseView<UIFishbowlComponents>
{
    protected override void OnLoadedFunction()
    {
        // Joins the four help texts, whose keys end in 01 to 04, one to a line.
        Ui.Help.Clicked.Add(() => UIInfoTextScrollView.Show(
            "水族箱帮助标题文字", string.Join('\n', Enumerable.Range(1, 4).Select(line => Localization.Format($"水族箱帮助文字0{line}")))));
        Ui.Upgrade.Clicked.Add(() => UIManager.GetInstance().Open<UIFishbowlUpgradeView>());
        Ui.Detail.Clicked.Add(() =>
        {
            BIEventHelper.SendAquarium("Aquarium", ("aquarium_type", "3"));
            UIManager.GetInstance().Open<UIFishbowlDetailView>();
        });
    }

    protected override void OnOpenFunction()
    {
        // The dot follows whether a step can be bought, not whether building can start.
        Ui.UpgradeDot.Watch(static () => FishbowlSystem.CanBuyProgress);
        MSG_FISHBOWL_ADD_FISH.Listen(OpenScope, _ => RefreshLocalizationFunction());
        MSG_FISHBOWL_UPGRADE_DONE.Listen(OpenScope, RefreshLocalizationFunction);
    }

    protected override void RefreshLocalizationFunction()
    {
        var totals = FishbowlSystem.GetTotalAttribute();
        Ui.Water.ShowAquarium();
        Ui.Level.Format("水族箱等级key", FishbowlProxy.GetInstance().Level.ID);
        Ui.Totals.Text = totals.Count == 0 ? Localization.Format("水族箱无属性加成")
            : string.Join("     ", totals.Select(total => $"{total.Name} {total.Value}"));
    }
}
