namespace Game.Modes.Dungeons;

/// <summary>How far an assault came, and the ring that it has earned.</summary>
public sealed class UIAssaultDungeonResultView : UIBaseView<UIAssaultDungeonResultComponents, UIAssaultDungeonResultModel>
{
    public override UIModel CreateSample() => new UIAssaultDungeonResultModel(
        RingProxy.GetInstance().AddRing(Rows<RingTableData>.All[^1].id, 4, [("1&101&210", 0.03f, true), ("1&102&210", 0.05f, true)]),
        isSuccessed: false,
        progress: 9);

    protected override void OnLoadedFunction() => Ui.Confirm.Clicked.Add(CloseSelf);

    protected override void OnOpenFunction()
    {
        // A defeat's toast would lie across the title.
        UIManager.GetInstance().Close<UITipsView>();
        Ui.Ring.Reveal(0.2f);
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Panel.TitleKey = Model.IsSuccessed ? "assault_won" : "assault_ended";
        Ui.Steps.Show(Model.Progress);
        if (RingProxy.GetInstance().GetRingItemData(Model.RingInstanceID) is not { } ring)
        {
            return;
        }

        var look = Rows<RingTableData>.Get(ring.ID).Look;
        Ui.Ring.Show(look);
        Ui.RingName.Text = $"{look.Name}  Lv{ring.Lv}";
        Ui.Values.Text = string.Join('\n', ring.SubAttributeList.Where(value => value.Display)
            .Select(value => UIAssaultDungeonHelper.Describe(value.AttributeMark, value.AttributeValue))
            .DefaultIfEmpty(Localization.Format("assault_plain_ring")));
    }
}
