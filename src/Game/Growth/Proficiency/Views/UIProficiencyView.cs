/*
 * Draws one page of the mastery tree at a time and turns clicks into calls on that page's
 * ProficiencySystem. The tab chosen in Ui.Pages gives TopIndex, and the system, cache, store and
 * table rows are looked up through it on each use, so a change of tab switches them together.
 * OnLoadedFunction wires the controls. Changes of page, choice or level then go through
 * RefreshLocalizationFunction, which redraws tree, gears, details and reset button from the saved
 * state.
 */
namespace Game.Growth;

/// <summary>The two pages of the mastery tree. Each remembers its chosen item.</summary>
public sealed class UIProficiencyView : UIBaseView<UIProficiencyComponents>
{
    private const int HelpPoints = 5;

    /// <summary>
    /// Indexed by TopIndex. Each starting id must exist in its own page's table, since the details
    /// of the chosen item are looked up at every refresh.
    /// </summary>
    private readonly int[] _selected = [401, 501];

    /// <summary>
    /// A negative Selected counts as page 0, because the result is used as an index.
    /// </summary>
    private int TopIndex => Math.Max(0, Ui.Pages.Selected);

    private int Selected => _selected[TopIndex];

    private ProficiencySystem Page => SystemsManager.GetInstance().Proficiencies[TopIndex];

    private ProficiencyCacheData Cache => GameServer.GetInstance().TableCache.PfCacheDatas[TopIndex];

    private IProficiencyProxy Store => ProficiencyConfig.GetDataProxy(TopIndex);

    private TableDatas.RowHandle Row(int id) => TableDatas.GetRow(ProficiencyConfig.Configs[TopIndex].TableName, id);

    public override UIModel? CreateSample()
    {
        var page = SystemsManager.GetInstance().Proficiencies[0];
        CoinProxy.GetInstance().Gain(ProficiencyConfig.Configs[0].KeyID, 60, CurrencyObtainPass.Default);
        for (var step = 0; step < 13; step++)
        {
            // Raises the first item that can be raised. When none can, the fallback is the first
            // item, which LvUp refuses, so the remaining steps change nothing.
            page.LvUp(page.ItemIDs.FirstOrDefault(id => UIProficiencyHelper.CanLvUp(0, id), page.ItemIDs[0]));
        }

        return null;
    }

    protected override void OnLoadedFunction()
    {
        Ui.Tabs.Show([.. ProficiencyConfig.Configs.Index()], static (tab, page) =>
        {
            tab.Title.Key = page.Item.ButtonKey;
            // Bound to the tab's own index rather than TopIndex, so each dot speaks for its page
            // whichever one is open.
            tab.Dot.Watch(() => UIProficiencyHelper.HasItemCanLvUp(page.Index));
        });
        Ui.Pages.Collect();
        // Chosen before the handler below is added, so this first choice does not pass through it.
        Ui.Pages.Select(0);
        Ui.Pages.Changed.Add(_ =>
        {
            RefreshLocalizationFunction();
            Ui.Scroller.Offset = Vector2.Zero;
        });
        Ui.LvUp.Clicked.Add(LvUp);
        Ui.Reset.Clicked.Add(() => UIInfoConfirmView.Ask("精通重置确认标题", "精通重置内容文字", Reset, isGrave: true));
        Ui.Help.Clicked.Add(() => UIManager.GetInstance().Open<UIInfoDescView>(new UIInfoDescModel
        {
            TitleKey = "精通界面帮助标题",
            TextItemKeys = [.. Enumerable.Range(1, HelpPoints).Select(point => $"精通界面帮助描述{point}")],
            ImageItemNames = ["icon-cur-mastery", "icon-lock", "icon-sk-flash", "icon-cur-mastery-top", "icon-refresh"],
        }));
    }

    protected override void OnOpenFunction() => Ui.Scroller.Offset = Vector2.Zero;

    protected override void RefreshLocalizationFunction()
    {
        Ui.Tree.LayPipes([.. Page.ItemIDs.Select(NodeOf)]);
        Ui.Gears.Show(Page.ItemIDs, (gear, id) =>
        {
            gear.Root.Name = $"Mastery{id}";
            Ui.Tree.Seat(gear.Root, id);
            gear.Item.Show(NodeOf(id));
            gear.Item.SetSelected(id == Selected);
            // This runs again at each refresh, so the handler is set, not added; adding could pile
            // up handlers on one gear.
            gear.Item.Clicked.Set(() =>
            {
                _selected[TopIndex] = id;
                RefreshLocalizationFunction();
            });
        });
        ShowInfo(Selected);
        Ui.Reset.Show(GameConstants.CURRENCY_TYPE_DIAMOND, ProficiencySystem.ResetPrice);
        // With no level raised the refund would be 0 and the system would refuse the reset, so the
        // button is given a reason to rest.
        Ui.Reset.RestsFor(Page.HasLevels ? null : "mastery_nothing_learnt");
    }

    private TreeNode NodeOf(int id) => new(
        id,
        Row(id).Int("Line"),
        Cache.GetParentOfID(id),
        Row(id).Text("ProficientIcon"),
        Store.GetLevel(id),
        Cache.GetMaxLevelNumber(id),
        UIProficiencyHelper.IsItemLock(TopIndex, id),
        UIProficiencyHelper.CanLvUp(TopIndex, id));

    private void ShowInfo(int id)
    {
        var (level, isLocked) = (Store.GetLevel(id), UIProficiencyHelper.IsItemLock(TopIndex, id));
        var canRise = !isLocked && !Store.IsMaxLevel(id);
        // The same node as in the tree, but IsAffordable is off here even where CanLvUp holds.
        Ui.Chosen.Show(NodeOf(id) with { IsAffordable = false });
        Ui.Title.Text = SkillConfig.GetSkillData(Cache.GetSkillID(id)) is { } skill
            ? Localization.Format(skill.nameKey)
            : Cache.GetTableData(Cache.GetSubIDs(id)[0]).Attributes[0].Mark.name;

        // A skill that has not been learnt does nothing yet, but its text would name numbers.
        Ui.Now.Active = isLocked || level > 0 || !UIProficiencyHelper.IsSkill(TopIndex, id);
        // A locked item shows what its first level would give. At level 3 an open one shows level
        // 3 here and level 4 below.
        Ui.Now.Text = UIProficiencyHelper.GetDesc(TopIndex, id, isLocked ? 1 : level);
        (Ui.Next.Active, Ui.LvUp.Active) = (!isLocked, canRise);
        // This text stays only for a finished item: a locked one hides it, and one that can rise
        // replaces it. The next cost is read only in that last case, as a finished item has no
        // further row.
        Ui.Next.Text = Localization.Format("研究系统界面文字key02");
        if (canRise)
        {
            Ui.Next.Format("mastery_next", UIProficiencyHelper.GetDesc(TopIndex, id, level + 1));
            Ui.LvUp.Show(ProficiencyConfig.Configs[TopIndex].KeyID, UIProficiencyHelper.GetNextCost(TopIndex, id));
        }
    }

    private void Reset()
    {
        // Checked here as well as in Page.Reset, which would only answer false, so that a lack of
        // diamonds can lead to the shop.
        if (!CoinProxy.GetInstance().CanAfford(GameConstants.CURRENCY_TYPE_DIAMOND, ProficiencySystem.ResetPrice))
        {
            UIManagerExtension.InterfaceJumpFunction(SystemIds.ShopDiamonds);
            return;
        }

        Page.Reset();
        RefreshLocalizationFunction();
    }

    private void LvUp()
    {
        if (Page.LvUp(Selected))
        {
            UIManager.GetInstance().PlayOneShot("gears");
            RefreshLocalizationFunction();
            // Counts the items before the chosen one to find its gear, since the gears were shown
            // in the order of ItemIDs: the third item gives index 2.
            Ui.Gears[Page.ItemIDs.TakeWhile(id => id != Selected).Count()].Item.Turn(clockwise: true);
            Ui.Chosen.Bump();
        }
    }
}
