/*
 * Builds the promotion animation as one sequence over the hero, the star and the light effects.
 * Play first calls Prepare to put all parts in their starting pose, then returns the tween, with
 * CatchStar and Land called at their moments inside it. The caller decides what follows:
 * UIRolePromoteView closes itself on completion and ties the tween to its own scope.
 */
namespace Game.Roles;

/// <summary>The moment of a promotion: the hero gathers light, leaps for a new star, lands with a quake and roars.</summary>
public sealed class PromotionShow : Box
{
    public const string AnimationName = "skill5";

    private const float GatherSeconds = 1.1f;
    private const float LeapHeight = 260;
    private const float FlashAlpha = 0.85f;

    /// <summary>
    /// Wider and lower than normal, for gathering strength and for the impact; Stretched is the
    /// opposite, for the leap.
    /// </summary>
    private static readonly Vector2 Crouched = new(1.12f, 0.84f);
    private static readonly Vector2 Stretched = new(0.92f, 1.1f);

    private PromotionShowComponents Parts => field ??= PromotionShowComponents.Bind(this);

    public Tween Play(int roleID)
    {
        Prepare(roleID);
        var hero = Parts.Hero;
        // Then starts a step after the previous ones and With runs beside the current step. The
        // landing thus comes after 0.15 + 1.1 + 0.22 + 0.2 + 0.11 = 1.78 seconds. The timer of the
        // clip's length holds back the closing flash until the roar is over.
        return new Sequence()
            .Then(this.TweenAlpha(1, 0.15f))
            .Then(hero.TweenScale(Crouched, GatherSeconds))
            .With(hero.Shake(new Vector2(7, 0), GatherSeconds, vibrato: 30))
            .With(hero.TweenValue(it => it.Actor.Flash, (it, share) => it.Actor.Flash = share, 0.8f, GatherSeconds).WithEase(Ease.InQuad))
            .With(Parts.Glow.TweenAlpha(1, GatherSeconds))
            .With(Parts.Star.TweenScale(1, GatherSeconds).WithEase(Ease.OutBack))
            .With(Parts.Star.TweenRotation(0, GatherSeconds).WithEase(Ease.OutCubic))
            .Then(hero.TweenLocalY(-LeapHeight, 0.22f).WithEase(Ease.OutQuad))
            .With(hero.TweenScale(Stretched, 0.12f))
            .Call(CatchStar)
            .Then(Parts.Star.TweenScale(0, 0.2f).WithEase(Ease.InBack))
            .Then(hero.TweenLocalY(0, 0.11f).WithEase(Ease.InCubic))
            .Call(Land)
            .Then(Parts.Flash.TweenAlpha(0, 0.35f))
            .With(hero.TweenScale(1, 0.35f).WithEase(Ease.OutBack))
            .With(Parts.Scene.Shake(new Vector2(6, 22), 0.35f, vibrato: 22))
            .With(Tween.Timer(hero.Actor.ClipLength(AnimationName)))
            .Then(Parts.Flash.TweenAlpha(1, 0.14f))
            .Unscaled();
    }

    private static void Sound(string name) => UIManager.GetInstance().PlayOneShot(name);

    private void Prepare(int roleID)
    {
        Active = Parts.Charge.Active = true;
        Alpha = Parts.Flash.Alpha = Parts.Rays.Alpha = Parts.Glow.Alpha = Parts.Hero.Actor.Flash = 0;
        // With reduced motion the flash is inactive, but its alpha is still tweened, so the timing
        // stays the same.
        Parts.Flash.Active = !Comfort.ReducedMotion;
        Parts.Hero.ShowRole(roleID);
        Parts.Hero.SetScale(1);
        // A show that was cut short can leave the hero in the air or the scene shaken aside, so
        // both return to zero.
        Parts.Hero.LocalPosition = Parts.Scene.LocalPosition = Vector2.Zero;
        Parts.Star.SetScale(0);
        // The star turns from here to 0 while the hero gathers, one full round.
        Parts.Star.LocalRotation = -360;
        Sound("promote");
    }

    private void CatchStar()
    {
        Parts.Charge.Active = false;
        Parts.StarBurst.Play();
        Sound("gem");
    }

    private void Land()
    {
        // Ends the glow that the gathering raised to 0.8. The crouch is set at once, without a
        // tween, so that the next step can spring back to scale 1.
        Parts.Hero.Actor.Flash = 0;
        Parts.Hero.LocalScale = Crouched;
        Parts.Hero.PlayOnce(AnimationName);
        Parts.Flash.Alpha = FlashAlpha;
        Parts.Rays.Alpha = 1;
        Parts.Landing.Play();
        Parts.Column.Play();
        Sound("stomp");
        Sound("roar");
    }
}
