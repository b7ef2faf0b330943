/*
 * Fills a pop-up with one partner's data and offers two actions on it. The partner screen opens it
 * with buttons, while ShowTips opens it as a tip whose buttons RefreshLocalizationFunction hides.
 * Pressing Present closes the pop-up and leaves its outcome in Model.Selected, which UIPartnerView
 * reads when it hears of the close. Pressing Intensify keeps it open and redraws it from the same
 * Member.
 */
namespace Game.Roles;

/// <summary>One partner with its trick and values, to place, recall or upgrade.</summary>
public sealed class UIPartnerDetailView : UIBaseView<UIPartnerDetailComponents, UIPartnerDetailModel>
{
    /// <summary>The one step of a guide that is about this pop-up.</summary>
    private const int GuideStep = 1406;

    private PartnerMember Member => Model.Member;

    public override UIModel CreateSample() =>
        new UIPartnerDetailModel(SystemsManager.GetInstance().Partner, RoleSamples.GatherPartners(), tips: false);

    [Tips(UITipsType.PartnerTips)]
    internal static void ShowTips(object?[] args)
    {
        // The first argument must be a boxed int. When no model comes back for it, nothing opens.
        if (SystemsManager.Current.Partner.CreateTipsModel((int)args[0]!) is { } model)
        {
            model.customLayer_runtime = UIPanelLayer.TopTip;
            UIManager.GetInstance().Open<UIPartnerDetailView>(model);
        }
    }

    protected override void OnLoadedFunction()
    {
        Ui.Present.Clicked.Add(OnClickPresent);
        Ui.Present.Refused.Add(() => UICommonTools.ShowTips("prop_not_owned"));
        Ui.Intensify.Clicked.Add(OnClickIntensify);
        Ui.Intensify.Refused.Add(() => Member.propGrowthSystem.ExplainNoUpgrade(GameConstants.PROP_TYPE_PARTNER, Member.id));
        Ui.Figure.Clicked.Add(() => Ui.Figure.PlayOnce("attack"));
    }

    protected override void OnOpenFunction()
    {
        // While a tutorial runs, the pop-up closes itself at once unless the current step is
        // GuideStep; outside a tutorial it stays.
        if (UIManager.GetInstance() is { InTutorial: true, TutorialStepID: not GuideStep })
        {
            CloseSelf();
        }
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Panel.Title.Text = Member.name;
        Ui.Frame.Show(Member.frame.Sprite);
        Ui.Figure.Figure = Member.icon.Sprite;
        // A partner without a Prop is shown with quality 1.
        Ui.Quality.Show(Member.Prop?.quality ?? 1);
        Ui.Kind.Text = Member.tag;
        Ui.Level.Text = UIHelper.FormatLevel(Member.level);
        Ui.Trick.Key = Member.trickKey;
        Ui.Owning.Text = Member.value;
        PartnerCard.ShowCopies(Ui.Copies, Ui.CopiesText, Member);
        Ui.Properties.Show(Member.properties, (row, property) =>
        {
            row.Icon.Show(property.Icon);
            row.Title.Text = property.Name;
            row.Value.Text = property.Value;
        });

        Ui.Buttons.Active = !Model.Tips;
        Ui.Present.Key = Member.present ? "同伴界面文字key02" : "同伴界面文字key03";
        Ui.Present.Wear(Member.present ? "undo" : "primary");
        Ui.Present.Interactable = Member.possess;
        // One flag drives both, so the dot shows just when the button can be pressed.
        Ui.Intensify.Interactable = Ui.IntensifyDot.ActiveValue = Member.canGrow;
    }

    private void OnClickPresent()
    {
        // Toggle returns true when the partner still needs a place. Selected must be set before
        // CloseSelf, because the partner screen reads it on the close.
        Model.Selected = Model.PartnerSystem.Toggle(Member) ? Member : null;
        CloseSelf();
    }

    private void OnClickIntensify()
    {
        Member.propGrowthSystem.BatchIntensifyProp(GameConstants.PROP_TYPE_PARTNER, Member.id);
        RefreshLocalizationFunction();
        Ui.Figure.PlayOnce("cheer");
    }
}
