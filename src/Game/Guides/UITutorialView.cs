namespace Game.Guides;

/// <summary>Shows a step of a guide: Nib's words, or a light on the one control that may be tapped. It takes every other tap.</summary>
public sealed class UITutorialView : UIBaseView<UITutorialComponents, UITutorialModel>
{
    private const float SearchSeconds = 1.5f;
    private const float HoleMargin = 12;
    private const float FadeSeconds = 0.17f;

    private TutorialStep? _step;
    private Widget? _control;
    private float _missingSeconds;

    private static Tutorial Guides => Tutorial.GetInstance();

    public override UIModel CreateSample() =>
        new UITutorialModel(Rows<TutorialStep>.All.First(step => step.ContentType == TutorialStep.Content.IMAGE_TEXT));

    protected override void OnLoadedFunction()
    {
        Ui.Next.Clicked.Add(GoOn);
        Ui.Anywhere.Clicked.Add(GoOn);
        Ui.Target.Clicked.Add(TapControl);
    }

    protected override void OnOpenFunction()
    {
        (_step, _control, _missingSeconds) = (Model.tutorialStep, null, 0);
        ShowNothing();
        if (_step.ContentType == TutorialStep.Content.IMAGE_TEXT)
        {
            ShowLight(default, isDark: true);
            ShowWords(isLow: true);
            Ui.Next.Active = Ui.Anywhere.Active = true;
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
        else if (_control is { ActiveInTree: true })
        {
            Follow(_control);
        }
        else
        {
            Search(_step, deltaTime);
        }
    }

    // A control that goes away again is searched like one that never came, so the player is never left behind a dark screen.
    private void Search(TutorialStep step, float seconds)
    {
        ShowNothing();
        _control = step.FindControl();
        _missingSeconds += seconds;
        if (_control != null)
        {
            ShowLight(_control.WorldRect, step.Focus);
            ShowWords(isLow: _control.WorldRect.Center.Y < Screen.Size.Y / 2);
            Ui.Target.Active = true;
            Ui.Anywhere.Active = step.ClickType == TutorialStep.Click.AREA;
            Follow(_control);
        }
        else if (_missingSeconds > SearchSeconds)
        {
            Guides.EndTutorial(success: false, "Find Control Failed");
        }
    }

    private void Follow(Widget control)
    {
        var area = control.WorldRect;
        var hole = new Rect(area.X - HoleMargin, area.Y - HoleMargin, area.Width + 2 * HoleMargin, area.Height + 2 * HoleMargin);
        Ui.Light.Hole = hole;
        Ui.Target.Place(hole);
    }

    private void ShowLight(Rect hole, bool isDark)
    {
        (Ui.Light.Hole, Ui.Light.Active, Ui.Light.Alpha) = (hole, isDark, 0);
        Ui.Light.TweenAlpha(1, FadeSeconds).Unscaled().OwnedBy(OpenScope);
    }

    private void ShowWords(bool isLow)
    {
        Ui.Card.Active = _step!.PageTextKey != "";
        Ui.Words.Key = _step.PageTextKey;
        Ui.Card.CenterY = Screen.Size.Y * (isLow ? 0.68f : 0.3f);
        Ui.Card.PopIn();
    }

    private void ShowNothing() => Ui.Light.Active = Ui.Card.Active = Ui.Target.Active = Ui.Anywhere.Active = Ui.Next.Active = false;

    private void TapControl()
    {
        var control = _control as Button ?? _control?.GetBelow<Button>();
        if (_step?.ClickType != TutorialStep.Click.AREA)
        {
            if (control == null)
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
        _step = null;
        ShowNothing();
        Guides.ToNextStep();
    }
}
