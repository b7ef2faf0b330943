/*
 * Keeps four pages under one card and shows the one that CurrentTab names. The number of a
 * SettingTab is the index into Tabs, _pages and Ui.Tabs alike, so all of them must keep the order
 * of the enum. Pages and buttons are built once on loading; every change of page, at opening or by
 * a tap, goes through Select. Messages to the tutorial leave through TellTutorial, and its
 * requests to move the hand arrive in OnTutorialEvent.
 */
namespace Game.Home;

/// <summary>The player's own screen: their card above four tabs.</summary>
public sealed class UISettingView : UIBaseView<UISettingComponents, UISettingModel>
{
    private const string TutorialHandEvent = "3";
    private const string MailTabTarget = "btn_Mail";
    private const string ReceiveAllTarget = "ReceiveAll";
    private const int OpenedTrigger = 1001;
    private const int MailShownTrigger = 1002;

    /// <summary>
    /// Pairs the system that unlocks a tab with the key for its caption and the screen's title.
    /// Profile and Settings unlock together, and mail depends on SystemIds.Profile, as it does in
    /// RedPoint_Mail.
    /// </summary>
    private static readonly TabSpec[] Tabs =
    [
        new(SystemIds.Settings, "设置标题文字"),
        new(SystemIds.Leaderboards, "设置小界面排行按钮"),
        new(SystemIds.Settings, "设置小界面设置按钮"),
        new(SystemIds.Profile, "邮箱标题文字"),
    ];

    private UIBaseView[] _pages = [];

    public SettingTab CurrentTab { get; private set; }

    protected override UISettingModel DefaultModel => new(SettingTab.Profile);

    private static SettingSystem Points => SettingSystem.GetInstance();

    /// <summary>Points the tutorial's hand at the mail tab ("btn_Mail") or at a widget of the page, such as "ReceiveAll".</summary>
    public void ShowGuideClickHand(bool show, string btnName = "")
    {
        // With the default name there is no target, and the hand is shown or hidden where it
        // stands. Any other name that is not found hides it, even when show is true.
        var target = btnName == MailTabTarget ? Ui.Tabs[(int)SettingTab.Mail].Root : btnName == "" ? null : Ui.Page.FindShown(btnName);
        Ui.Hand.Active = show && (target != null || btnName == "");
        if (target != null)
        {
            // Moves the hand by the distance between the two centres: from 100 to 340 adds 240.
            Ui.Hand.LocalPosition += target.WorldRect.Center - Ui.Hand.WorldRect.Center;
        }
    }

    protected override void OnLoadedFunction()
    {
        TopBarModel.OnClickAddButtonCallBack = UIMainView.OnClickAddButton;
        _pages =
        [
            BuildPage<UISetting_ProfilePanelView>(Ui.Page), BuildPage<UISetting_RankingPanelView>(Ui.Page),
            BuildPage<UISetting_OptionsPanelView>(Ui.Page), BuildPage<UISetting_MailPanelView>(Ui.Page),
        ];
        Ui.Tabs.Show(Enum.GetValues<SettingTab>(), (button, tab) =>
        {
            button.Root.Name = $"{tab}Tab";
            button.Root.Clicked.Add(() => OnTabClicked(tab));
            button.Caption.Key = Tabs[(int)tab].TitleKey;
            button.Dot.Watch(() => PointOf(tab));
        });
    }

    protected override void OnOpenFunction()
    {
        Ui.Card.Open(OpenScope);
        Ui.Hand.Active = false;
        // A system may open while the screen is up, and its padlock must then go.
        MSG_SYSTEM_OPEN.Listen(OpenScope, (_, _) => ShowTabs());
        MSG_TUTORIAL_EVENT.Listen(OpenScope, OnTutorialEvent);
        TellTutorial(OpenedTrigger);
        // A locked tab gives way to the profile. Opening on an unlocked mail tab posts 1001 above
        // and then 1002 from Select.
        Select(IsUnlocked(Model.Tab) ? Model.Tab : SettingTab.Profile);
    }

    protected override void RefreshLocalizationFunction() => Ui.Card.Refresh();

    private static bool IsUnlocked(SettingTab tab) => SystemManagement.IsSystemOpen(Tabs[(int)tab].SystemId);

    /// <summary>
    /// Ranks and mail bring their own kind of point, or null for none; the other two only know yes
    /// or no, which PointFor converts.
    /// </summary>
    private static RedpointNode.ePointType? PointOf(SettingTab tab) => tab switch
    {
        SettingTab.Profile => RedpointNode.PointFor(Points.RedPoint_Setting_0()),
        SettingTab.Ranks => Points.RedPoint_Rank(),
        SettingTab.Settings => RedpointNode.PointFor(Points.RedPoint_Setting()),
        _ => Points.RedPoint_Mail(),
    };

    private static void TellTutorial(int trigger)
    {
        // Both triggers wait for the mail tab to be unlocked, even the one that reports the
        // opening of the screen.
        if (IsUnlocked(SettingTab.Mail))
        {
            MSG_TUTORIAL_TRIGGER.Post(Tutorial.Trigger.OpenUI, trigger, 0);
        }
    }

    /// <summary>
    /// A locked tab only explains how to unlock it, and a tap on the current tab does nothing, so
    /// its page does not slide in again.
    /// </summary>
    private void OnTabClicked(SettingTab tab)
    {
        if (!IsUnlocked(tab))
        {
            UICommonTools.ShowUnlockTips(Tabs[(int)tab].SystemId);
        }
        else if (tab != CurrentTab)
        {
            Select(tab);
            Ui.Page.SlideIn();
        }
    }

    private void Select(SettingTab tab)
    {
        // The old page must be hidden before CurrentTab changes, as that is its index. On the
        // first opening this hides the profile page before it has been shown, and a reopening may
        // hide and show the same page.
        _pages[(int)CurrentTab].HidePanel();
        CurrentTab = tab;
        _pages[(int)tab].ShowPanel();
        Ui.Title.Key = Tabs[(int)tab].TitleKey;
        ShowTabs();
        // The hand may point at a widget of the page that has just been left.
        ShowGuideClickHand(false);
        if (tab == SettingTab.Mail)
        {
            TellTutorial(MailShownTrigger);
        }
    }

    private void ShowTabs()
    {
        foreach (var tab in Enum.GetValues<SettingTab>())
        {
            var button = Ui.Tabs[(int)tab];
            button.Root.Show(tab == CurrentTab ? "ui-tab-on" : "ui-tab-off");
            button.Root.LocalPosition = new Vector2(0, tab == CurrentTab ? -10 : 0);
            button.Padlock.Active = !IsUnlocked(tab);
        }
    }

    private void OnTutorialEvent(string informationId, string[] arguments)
    {
        // Only the first argument counts, and it must be one of the two known names; an empty
        // array or another name is ignored.
        if (informationId == TutorialHandEvent && arguments is [MailTabTarget or ReceiveAllTarget, ..])
        {
            ShowGuideClickHand(true, arguments[0]);
        }
    }

    private sealed record TabSpec(string SystemId, string TitleKey);
}
