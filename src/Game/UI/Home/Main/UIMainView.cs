/// <summary>The lower half of the main screen: combat power, the line-up, the growth rows and the dock of tabs.</summary>
public sealed class UIMainView : UIBaseView<UIMainComponents>
{
    private const float RefreshSeconds = 0.5f;
    private const string AttributeListView = "UIPlayerAttributeMsgView";

    private float _timer;
    /// <summary>
    /// Holds the power last written to the label, which during a count is a value in between.
    /// </summary>
    private OperationData _shownPower;

    public MainDock Dock => Ui.Dock;

    public UIMain_RoleItemContentView RoleStrip => Ui.RoleStrip;

    public void UpdateRedpoints()
    {
        for (var i = 0; i < Dock.Tabs.Count; i++)
        {
            if (Dock.Tabs[i].Active)
            {
                Dock.Tabs[i].UpdateRedpoint();
            }
        }
    }

    protected override void OnLoadedFunction()
    {
        Dock.OnLoaded(ViewScope);
        RoleStrip.OnLoaded();
        Ui.Attributes.Active = UIManager.GetInstance().Views.Exists(AttributeListView);
        Ui.Attributes.Clicked.Add(() => UIManager.GetInstance().Open(AttributeListView));
        // This message brings a whole set of nodes to merge, whereas
        // MSG_ROLEINFO_BIND_REDPOINT_3_MAINVIEW below brings a single one to add.
        MSG_SHOP_BIND_REDPOINT_2_MAINVIEW.Listen(ViewScope, Dock[MainTab.Shop].BoundRedpoints.UnionWith);
        MSG_ROLEINFO_BIND_REDPOINT_2_MAINVIEW.Listen(ViewScope, Dock[MainTab.Role].BoundRedpoints.UnionWith);
        MSG_ROLEINFO_BIND_REDPOINT_3_MAINVIEW.Listen(ViewScope, node => Dock[MainTab.Role].BoundRedpoints.Add(node));
        MSG_ROLE_OBTAIN_ROLE.Listen(ViewScope, _ => UpdateRedpoints());
    }

    protected override void OnOpenFunction()
    {
        Dock.OnOpen(OpenScope);
        RoleStrip.OnOpen(OpenScope);
        Ui.Growth.Show(SystemsManager.GetInstance());
        MSG_UI_SWITCH_MAIN_TOGGLE.Listen(OpenScope, Dock.SwitchToggleOn);
        MSG_UI_SWITCH_MIAN_ALL_TOOGLE_OFF.Listen(OpenScope, Dock.SwitchAllToggleOff);
        // Writes the power at once, without counting, and sets _shownPower, so the next CountPower
        // animates only a later change.
        ShowPower(Player.GetInstance().FightingCapacity.GetFCV());
    }

    protected override void OnCloseFunction() => Dock.OnClose();

    protected override void UpdateFunction(float deltaTime)
    {
        _timer += deltaTime;
        if (_timer >= RefreshSeconds)
        {
            _timer = 0;
            CountPower();
            UpdateRedpoints();
        }
    }

    private void CountPower()
    {
        // Copies the shown power first, because ShowPower overwrites _shownPower at each step of
        // the count.
        var (from, to) = (_shownPower, Player.GetInstance().FightingCapacity.GetFCV());
        if (from == to)
        {
            return;
        }

        // Blends from the old power to the new: going from 100 to 200, a share of 0.25 shows 125.
        // The closing ShowPower(to) stores the exact target, so the comparison above finds them
        // equal next time and starts no new count.
        Tween.Value(0, 1, Theme.NumberOf("count-seconds"), share => ShowPower(from + (to - from) * share))
            .Unscaled().OwnedBy(OpenScope).OnComplete(() => ShowPower(to));
        if (to > from)
        {
            Ui.PowerIcon.Bump(1.2f);
        }
    }

    private void ShowPower(OperationData power)
    {
        _shownPower = power;
        // Only the text is rounded; _shownPower keeps the exact value for comparing.
        Ui.Power.Text = power.Round().ToString();
    }
}
