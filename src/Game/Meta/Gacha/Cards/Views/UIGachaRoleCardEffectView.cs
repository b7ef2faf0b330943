/*
 * Plays the show between a pull and its list of rewards. Opening starts two unscaled timers side
 * by side: the whirl, which ends in Burst, and a longer one that closes the view. Skipping closes
 * it early by the same path, and OnCloseFunction hands over to the reward window. The goods were
 * granted before the view opened, so nothing here decides what the player gets.
 */
namespace Game.Meta;

/// <summary>A ring of cards whirls ever faster and bursts in the colour of the best prize; then the rewards are shown.</summary>
public sealed class UIGachaRoleCardEffectView : UIBaseView<UIGachaRoleCardEffectComponents, UIGachaRoleCardEffectModel>
{
    private const float WhirlSeconds = 2.6f;
    /// <summary>
    /// Counted from the opening, not from the burst, so the prize stays for 3.5 - 2.6 = 0.9
    /// seconds.
    /// </summary>
    private const float ShowSeconds = 3.5f;
    private const float Radius = 340;

    // In the end three cards a second pass by; more would flicker in a way that is not safe to look at.
    private const float WhirlDegrees = 140;

    private const int CardCount = 10;

    public override bool CanBeDismissed => true;

    public override UIModel CreateSample() => new UIGachaRoleCardEffectModel(SampleRewards.Create());

    protected override void OnLoadedFunction()
    {
        Ui.Skip.Clicked.Add(CloseSelf);
        Ui.Cards.Show([.. Enumerable.Range(0, CardCount)], static (_, _) => { });
    }

    protected override void OnOpenFunction()
    {
        Ui.Prize.Active = false;
        Ui.Glow.Color = Theme.ColorOf("plum-1");
        Ui.Ring.Active = true;
        UIManager.GetInstance().PlayOneShot("chest-shake");
        Tween.Value(0, 1, WhirlSeconds, Whirl).Unscaled().OwnedBy(OpenScope).OnComplete(Burst);
        Tween.Timer(ShowSeconds, CloseSelf).Unscaled().OwnedBy(OpenScope);
    }

    protected override void OnCloseFunction()
    {
        // New heroes are announced from the reward window's callback; duplicates have become
        // RolePiece items by now and are left out.
        var newHeroes = Model.Result.Items.FindAll(item => item.Type == DropContentItemType.Role);
        UICommonTools.ShowRewards(Model.Result, () => newHeroes.ForEach(hero => RoleProxy.GetInstance().Logic.NotifyObtainRole(hero.ID)));
    }

    private void Whirl(float share)
    {
        // The square makes the turn speed up: at the end it runs at 2 × 140 / 2.6, about 108
        // degrees a second, or three cards set 36 degrees apart.
        var turn = Comfort.ReducedMotion ? 0 : WhirlDegrees * share * share;
        // The ring opens to full radius in the first sixth of the whirl and shrinks to nothing
        // over the last fifth.
        var radius = Radius * Math.Min(1, Math.Min(share * 6, (1 - share) * 5));
        foreach (var (index, card) in Ui.Cards.Index())
        {
            var angle = turn + index * 360f / CardCount;
            var (sin, cos) = float.SinCos(float.DegreesToRadians(angle));
            card.Root.LocalPosition = new Vector2(sin, -cos) * radius;
            card.Root.LocalRotation = angle;
        }
    }

    /// <summary>
    /// A hero's pieces carry the hero's own id, so both look up their grade in the role table.
    /// </summary>
    private static int GradeOf(DropResultItem item) => item.Type is DropContentItemType.Role or DropContentItemType.RolePiece
        ? RoleTableDatas.GetInstance().roleTableDatas[item.ID].gradeLevel
        : RewardLook.Of(item).Quality;

    private void Burst()
    {
        // Tuples compare from the left, so a hero beats any other item whatever its grade; best is
        // null when nothing was drawn.
        var best = Model.Result.Items.MaxBy(item => (item.Type == DropContentItemType.Role, GradeOf(item)));
        Ui.Ring.Active = false;
        Ui.Burst.Play();
        if (best != null)
        {
            Ui.Prize.Active = true;
            Ui.Prize.Show(best);
            Ui.Prize.Reveal(0);
            Ui.Glow.Color = Theme.ColorOf(ItemCard.QualityName(GradeOf(best)) + "-light");
        }
    }
}
