namespace Game.Meta;

/// <summary>The summon tab of the shop: a machine for each kind of prop that the game has.</summary>
public sealed class UIShop_SummonView : ScrollView
{
    private const long GuideDelayMilliseconds = 1000;

    private UIShop_SummonComponents Parts => field ??= UIShop_SummonComponents.Bind(this);

    /// <summary>Shows the tab and keeps it current for as long as the scope lasts.</summary>
    public void OnOpen(Scope scope, int guideClickPropType)
    {
        Offset = Vector2.Zero;
        SummonSystem.GetInstance().StartAdCountdown();
        Refresh();

        // A price that scrolled under the finger would be paid by its next tap.
        SetGuideUIPos(guideClickPropType);
        Parts.Machines.Parent.Cascade();
        MSG_SUMMON_RESULT.Listen(scope, _ => Refresh());
        MSG_SYSTEM_OPEN.Listen(scope, (_, _) => Refresh());
        MSG_PAST_DAYS.Listen(scope, _ => Refresh());
        MSG_SUMMON_LEVEL.Listen(scope, (_, _, _) => Refresh());
        MSG_AD_READY.Listen(scope, _ => ShowVideos());
        MSG_AD_NOT_READY.Listen(scope, ShowVideos);
        MSG_SUMMON_AD_CD.Listen(scope, (propType, _) => ItemOf(propType)?.ShowVideo());
        if (ItemOf(guideClickPropType) is { } item)
        {
            scope.Defer(item.StopPointing);
            scope.After(GuideDelayMilliseconds, item.PointAtSummon);
        }
    }

    /// <summary>Brings a machine into view at once, for whoever has asked for it or is about to point at it.</summary>
    public void SetGuideUIPos(int guideClickPropType)
    {
        if (ItemOf(guideClickPropType) is { } item)
        {
            Offset = OffsetCentering(item);
        }
    }

    public void Refresh() =>
        Parts.Machines.Show(SummonKind.All, (machine, kind) =>
        {
            machine.Root.Name = $"Summon{kind.PropType}";
            machine.Item.Show(kind);
        });

    private void ShowVideos()
    {
        foreach (var machine in Parts.Machines)
        {
            machine.Item.ShowVideo();
        }
    }

    private UIShop_SummonItemView? ItemOf(int propType) =>
        Parts.Machines.FirstOrDefault(machine => machine.Item.Kind.PropType == propType)?.Item;
}
