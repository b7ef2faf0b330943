/*
 * Choose keeps the star count and lights the stars, and Dismiss hands the count to
 * EvaluationScoreSystem before it closes the view. The confirm button runs Dismiss too, so
 * confirming and closing submit alike. Each opening starts again from zero stars.
 */
namespace Game.Services;

/// <summary>Five stars to choose from. Closing counts as an answer too.</summary>
public sealed class UIEvaluationScoreView : UIBaseView<UIEvaluationScoreComponents>
{
    private const float FadeSeconds = 0.38f;

    private int _starCount;

    public override UIModel CreateSample() => new() { ignorePopupQueue = true };

    public override void Dismiss()
    {
        // Closing without a choice submits 0.
        EvaluationScoreSystem.GetInstance().Submit(_starCount);
        CloseSelf();
    }

    protected override void OnLoadedFunction()
    {
        Ui.Confirm.Clicked.Add(Dismiss);
        Ui.Stars.Show([1, 2, 3, 4, 5], (star, count) =>
        {
            star.Root.Name = $"Star{count}";
            star.Root.Clicked.Add(() => Choose(count));
        });
    }

    protected override void OnOpenFunction()
    {
        Ui.Hero.ShowRole(RoleProxy.GetInstance().CurrentRoleID);
        Choose(0);
    }

    private void Choose(int starCount)
    {
        _starCount = starCount;
        Ui.Hero.Motion = starCount >= EvaluationScoreSystem.HappyStars ? "cheer" : "idle";
        foreach (var (index, star) in Ui.Stars.Index())
        {
            star.Light.KillTweens();
            // Indexes start at 0, so a count of 3 lights stars 0, 1 and 2 and puts out 3 and 4.
            star.Light.TweenAlpha(index < starCount ? 1 : 0, FadeSeconds).Unscaled();
        }
    }
}
