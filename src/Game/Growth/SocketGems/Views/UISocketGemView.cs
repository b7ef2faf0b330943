/*
 * Shows the six sockets, the gems that fit the chosen one, and the total owning bonuses. The
 * selected tab is the only record of which socket is chosen; changing it, wearing, upgrading and
 * closing a gem's detail view all lead to Refresh, which redraws everything from SocketGemSystem.
 * Tabs and socket children count from 0 while labels count from 1, so the conversions between them
 * must stay in step.
 */
using static Game.Config.GameConstants;

namespace Game.Growth;

/// <summary>The hero among the six sockets, and below them the gems that fit the chosen one.</summary>
public sealed class UISocketGemView : UIBaseView<UISocketGemComponents>
{
    private static readonly int[] Labels = [.. Enumerable.Range(1, SocketGemSystem.SlotCount)];

    private static SocketGemSystem Gems => SystemsManager.GetInstance().socketGemSystem;

    private static PropGrowthSystem Props => Gems.PropGrowthSystem;

    private int Label => Ui.Tabs.Selected + 1;

    public override UIModel? CreateSample()
    {
        // Leaves out the last label, so the sample adds nothing for socket 6. Label 1 takes up to
        // 2 gems, label 5 up to 6.
        var found = Labels[..^1].SelectMany(label => Gems.tableDatas.OfLabel(label).Take(label + 1));
        Props.AddProps(PROP_TYPE_SOCKET_GEM, [.. found.Select(gem => gem.id)], 3);
        Gems.QuickWear();
        return null;
    }

    protected override void OnLoadedFunction()
    {
        Ui.Labels.Show(Labels, (tab, label) =>
        {
            tab.Root.Name = $"Tab{label}";
            tab.Caption.Key = $"镶嵌页签{label}文字";
            SocketOf(label).Clicked.Add(() => OnSocketTapped(label));
        });
        Ui.Tabs.Collect();
        // Chosen before the handler is added, so this first selection does not set off a refresh.
        Ui.Tabs.Select(0);
        Ui.Tabs.Changed.Add(_ =>
        {
            Refresh();
            Ui.Gems.Parent.Cascade();
        });
        Ui.Help.Clicked.Add(() => UIManager.GetInstance().Open<UISocketGemHelperView>());
        Ui.Search.JumpsTo(SystemIds.Stronghold);
        Ui.QuickWear.Clicked.Add(() =>
        {
            if (!Gems.QuickWear())
            {
                UICommonTools.ShowTips("gem_none_better");
            }

            // Runs whether or not a gem changed, after the tip for no change.
            Refresh();
        });
        Ui.BatchIntensify.Clicked.Add(() =>
        {
            Gems.Intensify();
            Refresh();
        });
        Ui.BatchIntensify.Refused.Add(() => Gems.PropGrowthSystem.ExplainNoUpgrade(PROP_TYPE_SOCKET_GEM));
    }

    protected override void OnOpenFunction()
    {
        Ui.Stage.Show(RoleProxy.GetInstance().CurrentRoleID);
        Ui.Sockets.Cascade();
        // New props can alter dots and locks; the refresh is scheduled through After and not run
        // inside the message handler.
        MSG_ADD_PROPS.Listen(OpenScope, (_, _) => OpenScope.After(0, RefreshLocalizationFunction));
        BIEventHelper.SendSocketGemEvent(BIEventEnum.eSocketGemOperation.OpenView);
    }

    protected override void RefreshLocalizationFunction() => Refresh(sparkles: false);

    private static string OwningBonus(int attribute) =>
        $"<color=#FFD94A>{AttributeMsgTableData.GetName(attribute)} "
        + $"{Props.GetTotleHavingBonus_str(PROP_TYPE_SOCKET_GEM, attribute)}</color>";

    /// <summary>
    /// Relies on the children being GemSockets in label order; label 1 is child 0.
    /// </summary>
    private GemSocket SocketOf(int label) => (GemSocket)Ui.Sockets.Children[label - 1];

    private void OnSocketTapped(int label)
    {
        Ui.Tabs.Select(label - 1);
        // An empty socket only switches the tab, as there is no gem to inspect.
        if (Gems.GetEquippedGem(label) is { } gem)
        {
            Inspect(gem.id);
        }
    }

    /// <summary>
    /// Refreshes with sparkles on closing, so a gem set in the detail view sparkles in its socket.
    /// </summary>
    private void Inspect(int gemID) => UIManager.GetInstance().Open<UISocketGemOperationView>(
        new UISocketGemOperationModel(gemID, displayTipsContent: false) { OnClosed = () => Refresh() });

    private void Refresh(bool sparkles = true)
    {
        // Every socket is redrawn, not just the chosen one, since QuickWear may change several at
        // once.
        foreach (var label in Labels)
        {
            SocketOf(label).Show(label, label == Label, sparkles);
            Ui.Labels[label - 1].Dot.ActiveValue = Gems.tableDatas.OfLabel(label).Exists(gem => Props.EnableUpgrade(gem.id));
        }

        // Cells are filled again for another socket's gems whenever the tab changes, so each
        // handler is set and not added.
        Ui.Gems.Show(Gems.tableDatas.OfLabel(Label), (cell, gem) =>
        {
            cell.Root.Name = $"{gem.label}_{gem.id}";
            cell.Root.Show(Props.tableDatas.tableDatas[gem.id], Props);
            cell.Root.SetWearing(Gems.GetEquippedGem(gem.label) == gem, "已镶嵌图标文字");
            cell.Root.Clicked.Set(() => Inspect(gem.id));
        });
        Ui.BatchIntensify.Interactable = Ui.BatchDot.ActiveValue = Gems.HasRedpoint;
        Ui.BonusSum.Text =
            $"{Localization.Format("遗物界面拥有效果标题")} {OwningBonus(COMBAT_ATTRIBUTE_ATTACK_POWER)}  {OwningBonus(COMBAT_ATTRIBUTE_HP_MAX)}";
    }
}
