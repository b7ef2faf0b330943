/*
 * Lets the player leaf through the week and see each day's bosses with their weaknesses. The
 * arrows only move the week's selection; its change sets _weekday and redraws the cards.
 */
namespace Game.Union;

/// <summary>The bosses of each weekday, and whom each of them fears.</summary>
public sealed class UIUnionBossHelperView : UIBaseView<UIUnionBossHelperComponents>
{
    private const int Sunday = 7;
    private const int FirstSlotText = 23;

    /// <summary>
    /// Counts from 1 for Monday, while the week's toggles count from 0.
    /// </summary>
    private int _weekday = 1;

    protected override void OnLoadedFunction()
    {
        // On Wednesday, 3, the left arrow picks index 1, Tuesday, and the right one index 3,
        // Thursday.
        Ui.Left.Clicked.Add(() => Ui.Week.Select(_weekday - 2));
        Ui.Right.Clicked.Add(() => Ui.Week.Select(_weekday));
        Ui.Week.Changed.Add(index =>
        {
            _weekday = index + 1;
            RefreshLocalizationFunction();
            Ui.Bosses.Parent.Cascade();
        });
    }

    protected override void OnOpenFunction() => Ui.Week.Select(TimeHelper.GetWeek() - 1);

    protected override void RefreshLocalizationFunction()
    {
        Ui.Title.Text = UnionBossInfoTable.DayName(_weekday);
        (Ui.Left.Interactable, Ui.Right.Interactable) = (_weekday > 1, _weekday < Sunday);
        Ui.Bosses.Show([.. UnionTableDatas.UnionBossInfoTables_DayDic[_weekday].Index()], static (card, slot) =>
        {
            var (index, boss) = slot;
            // The first slot takes text 23, the second 24.
            card.SlotTitle.Format($"工会Bosskey{FirstSlotText + index}");
            card.Figure.Figure = boss.Mod;
            card.BossName.Key = boss.Name;
            card.UpStar.Show(boss.WeakIcon);
            card.Desc1.Format("工会Bosskey26", boss.WeakName);
            card.Desc2.Text = boss.WeakText;
        });
    }
}
