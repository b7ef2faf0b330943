/*
 * Builds a tab for each activity that the rules offer and shows the matching page. ShowTabs takes
 * a fresh list into _offered and selects the first tab; that selection leads to ShowPage, which
 * switches the panels, fills the header and tells the page that it was chosen. The tab index is an
 * index into _offered, so the list and the tabs have to be replaced together.
 */
namespace Game.Events.Activities;

/// <summary>The activity centre: a tab and a page for everything that it offers now.</summary>
public sealed class UIActivityCenterView : UIBaseView<UIActivityCenterComponents>
{
    private List<ActivityInfo> _offered = [];

    private UIActivityCenter_PanelBase[] Panels => field ??= [Ui.Recharge, Ui.HundredDays];

    public override UIModel? CreateSample()
    {
        ActivitySystem.GetInstance().StartNow(ActivityIds.AccrualRecharge);
        ActivityRechargeSystem.GetInstance().OffersHundredDays = true;
        return null;
    }

    protected override void OnLoadedFunction() => Ui.TabBar.Changed.Add(ShowPage);

    protected override void OnOpenFunction()
    {
        MSG_ACTIVITY_CHANGE_STATE.Listen(OpenScope, (_, state) =>
        {
            // Rebuilds when an offer has gone, such as one left of two; other state changes leave
            // the player's tab alone.
            if (state == ActivityState.CD && ActivityRechargeSystem.GetInstance().Offered().Count < _offered.Count)
            {
                ShowTabs();
            }
        });
        MSG_ACTIVITY_CENTER_HUNDRED_DAY_AWARD_REFRESH.Listen(OpenScope, RefreshLocalizationFunction);
        ShowTabs();
    }

    protected override void RefreshLocalizationFunction()
    {
        // Without a selected tab the index is -1, which would fail as an index into the list.
        if (Ui.TabBar.Selected >= 0)
        {
            PanelOf(_offered[Ui.TabBar.Selected]).Refresh();
        }
    }

    private void ShowTabs()
    {
        _offered = ActivityRechargeSystem.GetInstance().Offered();
        // The old index refers to the former list, so it is cleared before the tabs are filled
        // anew.
        Ui.TabBar.Select(-1);
        Ui.Tabs.Show(_offered, (tab, info) =>
        {
            tab.Root.Name = $"Tab{info.Id}";
            tab.Title.Key = info.nameKey;
            UIHelper.SetImage(tab.Icon, info.openBg);
            tab.Dot.Watch(() => PanelOf(info).HasRedpoint);
        });
        Ui.TabBar.Collect();
        Ui.Nothing.Active = _offered.Count == 0;
        // Gives -1 for an empty list and 0 for one or more offers, so the first tab opens if there
        // is one.
        Ui.TabBar.Select(Math.Min(_offered.Count, 1) - 1);
    }

    private void ShowPage(int tab)
    {
        // Index -1 yields null here, and the loop then hides both panels.
        var info = _offered.ElementAtOrDefault(tab);
        foreach (var panel in Panels)
        {
            panel.Active = panel.activityID == info?.Id;
        }

        if (info == null)
        {
            return;
        }

        var chosen = PanelOf(info);
        var bundle = ActivitySystem.GetInstance().GetActivityBundle(info.Id);
        // An activity without a bundle has no end to count down to, so the header gets no timer.
        Ui.Header.Show(chosen.TitleKey, chosen.TextKey, info, bundle == null ? null : () => bundle.LeftTime);
        chosen.Refresh();
        chosen.OnChosen();
    }

    /// <summary>
    /// Matches by id and throws when no panel has it, so a newly offered activity also needs an
    /// entry in Panels.
    /// </summary>
    private UIActivityCenter_PanelBase PanelOf(ActivityInfo info) => Panels.First(panel => panel.activityID == info.Id);
}
