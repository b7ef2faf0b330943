namespace Game.Growth;

/// <summary>The two pages of the mastery tree. Each remembers its chosen item.</summary>
public sealed class UIProficiencyView : UIBaseView<UIProficiencyComponents>
{
    private const int HelpPoints = 5;

    private readonly int[] _selected = new int[ProficiencyConfig.Configs.Count];

    private int TopIndex => Math.Max(0, Ui.Pages.Selected);

    private ProficiencySystem Page => SystemsManager.GetInstance().Proficiencies[TopIndex];

    private ProficiencyItem Selected => Page.Items[_selected[TopIndex]];

    public override UIModel? CreateSample()
    {
        var page = SystemsManager.GetInstance().Proficiencies[0];
        CoinProxy.GetInstance().Gain(page.Config.KeyID, 60, CurrencyObtainPass.Default);
        for (var step = 0; step < 13 && page.Items.Find(page.CanLvUp) is { } item; step++)
        {
            page.LvUp(item);
        }

        return null;
    }

    protected override void OnLoadedFunction()
    {
        Ui.Pages.Select(0);
        Ui.Pages.Changed.Add(_ =>
        {
            RefreshLocalizationFunction();
            Ui.Scroller.Offset = Vector2.Zero;
        });
        Ui.LvUp.Clicked.Add(LvUp);
        Ui.Reset.Clicked.Add(() => UIInfoConfirmView.Ask("精通重置确认标题", "精通重置内容文字", Reset));
        Ui.Help.Clicked.Add(() => UIManager.GetInstance().Open<UIInfoDescView>(new UIInfoDescModel
        {
            TitleKey = "精通界面帮助标题",
            TextItemKeys = [.. Enumerable.Range(1, HelpPoints).Select(point => $"精通界面帮助描述{point}")],
            ImageItemNames = ["icon-cur-mastery", "icon-lock", "icon-sk-flash", "icon-cur-mastery-top", "icon-refresh"],
        }));
    }

    protected override void RefreshLocalizationFunction()
    {
        var pages = SystemsManager.GetInstance().Proficiencies;
        (Ui.FirstDot.ActiveValue, Ui.SecondDot.ActiveValue) = (pages[0].HasItemCanLvUp(), pages[1].HasItemCanLvUp());
        Ui.Tree.LayPipes(Page.Items.ConvertAll(NodeOf));
        Ui.Gears.Show([.. Page.Items.Index()], (gear, entry) =>
        {
            gear.Root.Name = $"Mastery{entry.Item.ID}";
            Ui.Tree.Seat(gear.Root, entry.Item.ID);
            gear.Item.Show(NodeOf(entry.Item));
            gear.Item.SetSelected(entry.Item == Selected);
            gear.Item.Clicked.Set(() =>
            {
                _selected[TopIndex] = entry.Index;
                RefreshLocalizationFunction();
            });
        });
        ShowInfo(Selected);
        Ui.Reset.Active = Page.Spent > 0;
        Ui.Reset.Show(GameConstants.CURRENCY_TYPE_DIAMOND, ProficiencySystem.ResetPrice);
    }

    private TreeNode NodeOf(ProficiencyItem item) =>
        new(item.ID, item.Line, item.Parents, item.Icon, Page.GetLevel(item), item.MaxLevel, Page.IsItemLock(item), Page.CanLvUp(item));

    private void ShowInfo(ProficiencyItem item)
    {
        var (level, canRise) = (Page.GetLevel(item), !Page.IsItemLock(item) && !Page.IsMaxLevel(item));
        Ui.Chosen.Show(NodeOf(item) with { IsAffordable = false });
        Ui.Title.Text = item.Name;
        Ui.Now.Text = item.GetDesc(Math.Max(1, level));
        Ui.Next.Active = canRise && level > 0;
        Ui.Next.Format("mastery_next", item.GetDesc(level + 1));
        Ui.LvUp.Active = canRise;
        Ui.LvUp.Show(Page.Config.KeyID, Page.NextCost(item));
    }

    private void Reset()
    {
        if (Page.Reset())
        {
            RefreshLocalizationFunction();
        }
        else
        {
            UIManagerExtension.InterfaceJumpFunction(SystemIds.ShopDiamonds);
        }
    }

    private void LvUp()
    {
        if (Page.LvUp(Selected))
        {
            UIManager.GetInstance().PlayOneShot("gears");
            RefreshLocalizationFunction();
            Ui.Gears[_selected[TopIndex]].Item.Turn(clockwise: true);
            Ui.Chosen.Bump();
        }
    }
}
