/*
 * Fills the assault's result window from its model. Opening closes the tips view and starts the
 * effects, with confetti for a win only. RefreshLocalizationFunction sets the texts and states,
 * and looks the ring up in RingProxy by the model's instance id to show its look, quality, level
 * and displayed sub-attributes.
 */
namespace Game.Modes.Dungeons;

/// <summary>How far an assault came, and the ring that it has earned.</summary>
public sealed class UIAssaultDungeonResultView : UIBaseView<UIAssaultDungeonResultComponents, UIAssaultDungeonResultModel>
{
    /// <summary>
    /// The ring is added to RingProxy because the refresh looks it up there.
    /// </summary>
    public override UIModel CreateSample() => new UIAssaultDungeonResultModel(
        RingProxy.GetInstance().AddRing(Rows<RingTableData>.All[^1].id, 4, [("1&101&210", 0.03f, true), ("1&102&210", 0.05f, true)]),
        isSuccessed: false,
        progress: 9);

    protected override void OnOpenFunction()
    {
        // A defeat's toast would lie across the title.
        UIManager.GetInstance().Close<UITipsView>();
        Ui.Ring.Reveal(0.2f);
        if (Model.IsSuccessed)
        {
            Ui.Confetti.Play();
        }
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Title.Key = Model.IsSuccessed ? "assault_won" : "assault_ended";
        Ui.Ribbon.Grey = !Model.IsSuccessed;
        Ui.Rays.Active = Model.IsSuccessed;
        Ui.Steps.Show(Model.Progress);
        if (RingProxy.GetInstance().GetRingItemData(Model.RingInstanceID) is not { } ring)
        {
            // With no such ring the title, ribbon, rays and steps are already set, and the ring's
            // parts stay untouched.
            return;
        }

        var look = Rows<RingTableData>.Get(ring.ID).Look;
        Ui.Ring.Show(look);
        Ui.Quality.Show(TableDatas.GetRow("quality", look.Quality).Text("QualityText"));
        Ui.RingName.Text = $"{look.Name}  Lv.{ring.Lv}";
        List<RTSRingSubAttributeData> shown = [.. ring.SubAttributeList.Where(value => value.Display)];
        Ui.Values.Show(shown, (line, value) => line.Root.Show(value.AttributeMark, value.AttributeValue));
        Ui.Plain.Active = shown.Count == 0;
    }
}
