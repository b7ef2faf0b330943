/*
 * Shows one spirit and acts as the model of its boost button, whose stages are the spirit's stars.
 * Composing, levelling and raising a star act on the member first and hand the refusal to
 * Celebrate, which on None redraws, reports and opens the matching result view. Until the spirit
 * is composed, ShowGrowth takes the fully grown values in place of the current ones.
 */
namespace Game.Events.Holy;

/// <summary>Composes and grows one spirit. Until it is composed, it is shown as it will be when fully grown.</summary>
public sealed class UIMysticDetailView : UIBaseView<UIMysticDetailComponents, UIMysticModel>, IUIBoostButtonSubviewModel
{
    private const int ComposeEvent = 1;
    private const int LevelEvent = 2;
    private const int StarEvent = 3;

    public bool fullLevel => Mystic.fullLevel;

    public bool fullStage => Mystic.fullStar;

    private MysticMember Mystic => Model.mystic;

    public override UIModel CreateSample() => UIMysticModel.CreateSample();

    public string CanLevelUp() => Mystic.CanLevelUp();

    public string CanStageUp() => Mystic.CanStarUp();

    /// <summary>
    /// The member has already levelled when Celebrate starts, so its redraw reads the new values.
    /// </summary>
    public string LevelUp() => Celebrate<UIMysticLevelUpView>(Mystic.LevelUp(), LevelEvent);

    public string StageUp() => Celebrate<UIMysticStarUpView>(Mystic.StarUp(), StarEvent);

    protected override void OnLoadedFunction()
    {
        // The returned refusal is dropped here; the refresh already rests the button with a reason
        // when CanCompose refuses.
        Ui.Compose.Clicked.Add(() => Celebrate<UIMysticComposeView>(Mystic.Compose(), ComposeEvent));
        Ui.Preview.Clicked.Add(() => UIManager.GetInstance().Open<UIMysticPreviewView>(new UIMysticModel(Mystic)));
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Panel.TitleKey = Mystic.Config.name;
        Ui.Figure.Figure = Mystic.Config.spine;
        Ui.Quality.Show(Mystic.inherent);
        Ui.SkillProgress.Active = Mystic is { composed: true, IsFullyGrown: false };
        Ui.Boost.Set(this);
        // Follows Set, so &= keeps the state found there and only adds that an uncomposed spirit
        // has no boost button.
        Ui.Boost.Active &= Mystic.composed;
        Ui.Compose.Active = Ui.FullGrown.Active = !Mystic.composed;
        // Whatever the refusal, the reason names the pieces needed.
        Ui.Compose.RestsFor(Mystic.CanCompose() is HolyRefusal.None ? null : "holy_needs_pieces", Mystic.NextPrice);
        Ui.Piece.Show(DropContentItemType.HolyPiece, Mystic.id);
        // With 12 pieces and a price of 30 this reads 12/30. NextPrice is also read for a fully
        // grown spirit, in the lines around this one, so it must return a value then.
        Ui.PieceCount.Text = Mystic.IsFullyGrown ? "" : $"{Mystic.piece}/{Mystic.NextPrice}";
        Ui.PieceCount.Color = UIHelper.PriceColor(Mystic.piece >= Mystic.NextPrice);
        ShowGrowth(isPreview: !Mystic.composed);
    }

    /// <summary>
    /// Lets the list of spirits catch up with what was composed or grown here.
    /// </summary>
    protected override void OnCloseFunction() => MSG_UI_REFRESH.Post(nameof(UIHolyMysticView));

    private void ShowGrowth(bool isPreview)
    {
        Ui.Stars.SetStarNum(isPreview ? MysticMember.maxStar : Mystic.star);
        // The preview shows the cap on both sides, such as Lv.60/60 for a cap of 60.
        Ui.Level.Text = isPreview ? $"Lv.{Mystic.FullStarMaxLevel}/{Mystic.FullStarMaxLevel}" : $"Lv.{Mystic.level}/{Mystic.maxLevel}";
        Ui.Properties.SetData(isPreview ? Mystic.fullStarLevelProperties : Mystic.properties);
        Ui.Skill.ShowWithLevel(Mystic.Config.skill1, isPreview ? Mystic.maxSkillLevel : Mystic.skillLevel);
        Ui.SecondSkill.Show(Mystic.Config.skill2, isPreview ? Mystic.maxSkillLevel : Mystic.skillLevel);
        Ui.SkillProgress.Value = isPreview ? 1 : Mystic.skillProgress;
    }

    /// <summary>
    /// TResult is the pop-up for the step that succeeded. Any other refusal is returned without a
    /// redraw or a message.
    /// </summary>
    private string Celebrate<TResult>(string refusal, int eventType) where TResult : HolyResultView
    {
        if (refusal is HolyRefusal.None)
        {
            RefreshLocalizationFunction();
            BIEventHelper.SendHolyMysticBoost(eventType, Mystic);
            UIManager.GetInstance().Open<TResult>(new UIMysticModel(Mystic));
        }

        return refusal;
    }
}
