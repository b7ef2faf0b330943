/*
 * Opening resets all state for the model's step. A text step is laid out at once and waits for its
 * Next button, while a click step is driven by UpdateFunction, which passes straight over a SCREEN
 * step and otherwise has Look find, light and follow the control on alternate updates. A tap
 * normally leads to GoOn, which clears the step and asks Tutorial for the next. A control that
 * can't be found or pressed ends the tutorial instead.
 */
namespace Game.Guides;

/// <summary>Shows a step of a guide: Nib's words, or a light on the one control that may be tapped. It takes every other tap.</summary>
public sealed class UITutorialView : UIBaseView<UITutorialComponents, UITutorialModel>
{
    /// <summary>
    /// Misses in a row. Looks fall on updates 1, 3, 5 and so on, so a control that never appears
    /// ends the tutorial on the 15th update.
    /// </summary>
    private const int MostSearches = 8;
    private const int FramesPerLook = 2;
    private const float HoleMargin = 12;
    private const float FadeSeconds = 0.17f;

    private TutorialStep? _step;
    private Widget? _control;
    private int _frames;
    private int _searches;

    private static Tutorial Guides => Tutorial.GetInstance();

    public override UIModel CreateSample() =>
        new UITutorialModel(Longest.Of(
            Rows<TutorialStep>.All.Where(step => step.ContentType == TutorialStep.Content.IMAGE_TEXT), step => step.PageTextKey));

    protected override void OnLoadedFunction()
    {
        Ui.Next.Clicked.Add(GoOn);
        Ui.Anywhere.Clicked.Add(GoOn);
        Ui.Target.Clicked.Add(TapControl);
    }

    protected override void OnOpenFunction()
    {
        (_step, _control, _frames, _searches) = (Model.tutorialStep, null, 0, 0);
        Ui.Effect.Stop();
        ShowNothing();
        if (_step.ContentType == TutorialStep.Content.IMAGE_TEXT)
        {
            ShowLight(default, _step.Focus);
            ShowWords(isLow: true);
            Ui.Next.Active = true;
        }
    }

    protected override void UpdateFunction(float deltaTime)
    {
        if (_step is not { ContentType: TutorialStep.Content.CLICK_AREA })
        {
            return;
        }

        if (_step.ClickType == TutorialStep.Click.SCREEN)
        {
            GoOn();
        }
        else if (_frames++ % FramesPerLook == 0)
        {
            Look(_step);
        }
    }

    // A control that goes away again is searched like one that never came, so the player is never left behind a dark screen.
    private void Look(TutorialStep step)
    {
        if (_control is { ActiveInTree: true })
        {
            // Placed again at each look, so that the hole and the tap area follow a control that
            // scrolls or slides.
            PlaceOn(_control, step);
            return;
        }

        ShowNothing();
        _control = step.FindControl();
        if (step.ClickType == TutorialStep.Click.TOGGLE && Pressable(_control, isToggle: true) is Toggle { IsOn: true })
        {
            // The page that it would open is open.
            GoOn();
        }
        else if (_control != null)
        {
            _searches = 0;
            Light(_control, step);
        }
        else if (++_searches == MostSearches)
        {
            Guides.EndTutorial(success: false, "Find Control Failed");
        }
    }

    private void Light(Widget control, TutorialStep step)
    {
        ShowLight(control.WorldRect, step.Focus);
        // Keeps the card off the control: on a screen 1000 high, a control centred at 300 puts the
        // card at 680, one centred at 500 or beyond puts it at 170.
        ShowWords(isLow: control.WorldRect.Center.Y < Screen.Size.Y / 2);
        Ui.Shape.Show(step.Focus ? step.MaskRes : "");
        Ui.Shape.Active = step.Focus && step.MaskRes != "";
        Ui.Frame.Active = !Ui.Shape.Active;
        Ui.Hand.Active = step.Location != TutorialStep.Side.NONE;
        Ui.Hand.LocalRotation = HandRotation(step.Location);
        Ui.Effect.Effect = step.MaskEffect;
        if (step.MaskEffect != "")
        {
            Ui.Effect.Play();
        }

        Ui.Target.Active = true;
        // An AREA step only points something out, so a tap beside the control also goes on, and
        // TapControl doesn't press the control.
        Ui.Anywhere.Active = step.ClickType == TutorialStep.Click.AREA;
        PlaceOn(control, step);
    }

    // At rest the glove points from the lower right.
    private static float HandRotation(TutorialStep.Side side) => side switch
    {
        TutorialStep.Side.DOWN => 45,
        TutorialStep.Side.LEFT => 135,
        TutorialStep.Side.UP => 225,
        TutorialStep.Side.RIGHT => 315,
        _ => 0,
    };

    private void PlaceOn(Widget control, TutorialStep step)
    {
        // Light and tap target share this rectangle, so what looks tappable is what takes the tap.
        var hole = control.WorldRect.Inflate(HoleMargin).Intersect(Screen.SafeArea);
        Ui.Light.Hole = hole;
        Ui.Target.Place(hole);
        Ui.Hand.LocalPosition = new Vector2(step.OffsetX, step.OffsetY);
    }

    private void ShowLight(Rect hole, bool isDark)
    {
        (Ui.Light.Hole, Ui.Light.Active, Ui.Light.Alpha) = (hole, isDark, 0);
        // Unscaled, so the fade also runs while game time is stopped.
        Ui.Light.TweenAlpha(1, FadeSeconds).Unscaled().OwnedBy(OpenScope);
    }

    private void ShowWords(bool isLow)
    {
        Ui.Card.Active = _step!.PageTextKey != "";
        Ui.Words.Key = _step.PageTextKey;
        Ui.Card.CenterY = Screen.Size.Y * (isLow ? 0.68f : 0.17f);
        Ui.Card.PopIn();
    }

    private void ShowNothing() => Ui.Light.Active = Ui.Card.Active = Ui.Target.Active = Ui.Anywhere.Active = Ui.Next.Active = false;

    /// <summary>
    /// Prefers the control itself, then looks below it; null if there is no control or nothing of
    /// the wanted kind.
    /// </summary>
    private static Button? Pressable(Widget? control, bool isToggle) => isToggle
        ? control as Toggle ?? control?.GetBelow<Toggle>()
        : control as Button ?? control?.GetBelow<Button>();

    private void TapControl()
    {
        if (_step?.ClickType != TutorialStep.Click.AREA)
        {
            if (Pressable(_control, _step?.ClickType == TutorialStep.Click.TOGGLE) is not { } control)
            {
                Guides.EndTutorial(success: false, "Find Really Button Failed");
                return;
            }

            control.OnClick(new PointerEvent());
        }

        GoOn();
    }

    private void GoOn()
    {
        // Cleared before ToNextStep: if that call opened this view again at once, clearing
        // afterwards would wipe out the new step.
        _step = null;
        ShowNothing();
        Guides.ToNextStep();
    }
}
