/*
 * Lists the book's entries of the chosen type and raises them on a click. A tab picks the type,
 * ShowType sorts and shows its entries, and ShowEntry fills one row from the stored level and the
 * possible gain. A level-up redraws its own row at once and sorts the list again after a short
 * delay. Closing the page posts the message on which the entrance button refreshes.
 */
using static Game.Growth.IllustrationHelper;

namespace Game.Growth;

/// <summary>The book's page of the missions screen: the entries of one type, those that can rise first.</summary>
public sealed class UIIllustrationView : UIBaseView<UIIllustrationComponents>
{
    private const long SortDelayMilliseconds = 100;
    private const float UnknownAlpha = 0.9f;

    /// <summary>
    /// Read when the delayed sort runs, not when it is scheduled, so a tab changed in between stays
    /// on its new type.
    /// </summary>
    private int _type = 1;

    protected override void OnLoadedFunction()
    {
        Ui.Tabs.Show([1, 2, 3], (tab, type) =>
        {
            tab.Root.Name = $"Type{type}";
            tab.Title.Key = $"图鉴系统页签文字10{type}";
            tab.Dot.Watch(() => HasEnableLevelUpIllustration(type));
        });
        Ui.TabGroup.Collect();
        // Tabs count from 0 and types from 1, so index 2 shows type 3.
        Ui.TabGroup.Changed.Add(index => ShowType(index + 1));
    }

    protected override void OnOpenFunction()
    {
        Ui.TabGroup.Select(0);
        // Fills the page directly, whether or not selecting the tab raises Changed.
        ShowType(1);
    }

    protected override void OnCloseFunction() => MSG_UI_REFRESH_ILLUSTRATION_ENTRANCE_RED.Post();

    private void ShowType(int type)
    {
        _type = type;
        var entries = GameServer.GetInstance().TableCache.EcCacheData.GetIllustrationIdsInType(type);
        // The sort is stable, so entries within each of the two groups keep the order of the
        // cache.
        Ui.Entries.Show([.. entries.OrderByDescending(id => CanIllustrationLevelUp(id))], ShowEntry);
        Ui.List.Offset = Vector2.Zero;
    }

    private void ShowEntry(UIIllustrationComponents.Entry row, int id)
    {
        var entry = Rows<IllustrationTableData>.Get(id);
        var level = EncyclopaediaProxy.GetInstance().GetLevel(id);
        var gain = CanIllustrationMultipleLevelUp(id);
        var isTop = IsAtTop(id);
        row.Root.Name = $"Entry{id}";
        row.Root.Means(gain > 0);
        row.Root.Alpha = IsAllLevelZeroInIllustration(id) ? UnknownAlpha : 1;
        row.Title.Text = $"{Localization.Format(entry.Key)} Lv.{level}";
        row.Bonus.Text = $"{AttributeMsgTableData.GetName(entry.Mark.affectedAttributeID)} {entry.BonusText(level)}";
        // Previews at least one level: a gain of 0 shows the bonus of one level, a gain of 3 that
        // of three.
        row.Gain.Text = isTop ? "" : entry.BonusText(Math.Max(1, gain));
        row.Ready.ActiveValue = gain > 0;
        row.LevelUp.RestsFor(gain > 0 ? null : isTop ? "tips文字key20" : "illustration_not_ready");
        row.LevelUp.Clicked.Set(() => LevelUp(row, id));
        row.Props.Cards.Show(GameServer.GetInstance().TableCache.EcCacheData.GetItemIdsInIllustration(id), (card, item) =>
        {
            var itemLevel = GetItemLevel(item);
            card.Root.Show(DropContentItemType.Item, item);
            card.Root.IsLocked = itemLevel == 0;
            // The next level asks every prop to be above the present one. For an entry at level 4,
            // a prop at level 3 reads Lv.3/5 in the dark color, and one at level 5 turns white.
            card.Root.Count.Text = isTop ? $"Lv.{itemLevel}" : $"Lv.{itemLevel}/{level + 1}";
            card.Root.Count.Color = Theme.ColorOf(isTop || itemLevel > level ? "white" : "relic-dark");
            card.Root.Count.OutlineColor = Theme.ColorOf(isTop || itemLevel > level ? "ink" : "white");
        });
    }

    private void LevelUp(UIIllustrationComponents.Entry row, int id)
    {
        if (SystemsManager.GetInstance().Illustration.LevelUp(id))
        {
            ShowEntry(row, id);
            row.Sparkle.Play();
            row.Bonus.Bump();
            OpenScope.After(SortDelayMilliseconds, () => ShowType(_type));
        }
    }
}
