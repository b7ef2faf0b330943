/*
 * Poses boat, rod, line and fish around the fishing kernel. Open fills the scene, creates the
 * effects and subscribes to the phase messages. From then on two paths meet: Tick works out
 * positions from the kernel's phase and progress, in the order crew, rod, line, fish, because each
 * hangs on the one before, while phase messages start one-off things such as sounds, splashes and
 * tweens. `_isFishFree` decides who moves the fish: while it is false Tick pins the fish to the
 * hook, and once it is true a tween has it to itself.
 */
using static Game.Modes.Fishing.FishingPhase;

namespace Game.Modes.Fishing;

/// <summary>The pond with the hero in the boat. It poses everything from the kernel's phase, and keeps nothing of the game.</summary>
public sealed class PondScene : Widget
{
    private const float WaveLength = 120;
    private const float Depth = 270;
    private const float Leader = 80;
    /// <summary>
    /// The share of the cast spent swinging back; only after it does the rod whip forward and the
    /// bobber fly.
    /// </summary>
    private const float Release = 0.45f;
    private const float Stiffness = 16;
    private const float LineTint = 0.4f;

    private static readonly Vector2 Grip = new(400, 750);
    private static readonly Vector2 Spot = new(830, 850);
    private static readonly Vector2 Hold = new(400, 800);
    private static readonly Color Murky = new(0.1f, 0.1f, 0.4f, 0.75f);

    private float _clock;
    private Vector2 _pose = new(-60, 10);
    private float _fishScale = 1;
    private bool _isFishFree = true;
    private bool _isUpright;
    private FishingEffectHandler _effects = null!;

    private PondSceneComponents Parts => field ??= PondSceneComponents.Bind(this);

    private static FishingKernel Kernel => GameServer.GetInstance().GetFishingKernelWrapper();

    private static FishingResultProxy Result => FishingResultProxy.GetInstance();

    public void Open(Scope scope)
    {
        var pond = FishPondProxy.GetInstance().Current;
        Parts.Shore.Show(pond.FishPondAsset);
        Parts.Water.ShowPond(pond);
        Parts.Shallows.Color = Color.Parse(pond.Shallows).WithAlpha(0.55f);
        Parts.Hero.ShowRole(RoleProxy.GetInstance().CurrentRoleID);
        Parts.Fish.Active = Parts.Shout.Active = false;
        _effects = new FishingEffectHandler(Parts.Splash, Parts.Ripple);
        ShowTackle(TackleType.Rod);
        DisplayParts(true);
        if (Result.IsItemOnHook)
        {
            ShowFish(Color.White);
        }

        MSG_FISHTACKLE_CHANCED.Listen(scope, ShowTackle);
        MSG_FISHING_BEGIN_PHASE.Listen(scope, (phase, success, _) => OnBeginPhase(phase, success));
        MSG_FISHING_END_PHASE.Listen(scope, (phase, success, _) =>
        {
            // A lost violent fight snaps the line; line, bobber and hook then stay hidden until
            // Idle begins.
            if (phase == BreakFreeViolently && !success)
            {
                DisplayParts(false);
            }
        });
        scope.Defer(_effects.TrashEffect);
        scope.EverySecond(() => Parts.Gloss.Active = FishingAttributeManager.GetValue(FishingAttribute.BoitShow) > 0);
    }

    protected override void Tick(float seconds)
    {
        base.Tick(seconds);
        _clock += seconds;
        var isSailing = !FishProxy.GetInstance().isArrived;
        var swell = new Vector2(0, Wave(isSailing ? 5 : 1.7f) * 7);
        // The remainder keeps the minus sign, so the offset runs from 0 towards -120 and then
        // jumps back by one whole wave: at 22 per second, 10 s give -220 % 120 = -100.
        Parts.Waves.LocalPosition = new Vector2(-_clock * (isSailing ? 420 : 22) % WaveLength, 0);
        var lead = float.Lerp(Parts.Crew.LocalPosition.X, isSailing ? 230 : 0, Math.Min(1, 3 * seconds));
        Parts.Crew.LocalPosition = swell with { X = lead };
        // A heavily bent rod tips the boat as well: a bend of 74 adds (74 - 30) / 22 = 2 degrees,
        // and one of up to 30 adds nothing.
        Parts.Crew.LocalRotation = isSailing ? Wave(4) - 4 : Wave(1.1f) + (Math.Max(0, _pose.Y - 30) / 22);
        Parts.Gear.Active = !isSailing;
        _pose = Vector2.Lerp(_pose, RodPose(Kernel.Progress), Math.Min(1, Stiffness * seconds));
        Parts.Rod.Pose(Grip + Parts.Crew.LocalPosition, _pose.X, _pose.Y);
        PlaceLine(Kernel.Progress);
        if (!_isFishFree)
        {
            PlaceFish(Kernel.Progress);
        }
    }

    private static void Play(string sound) => SoundManager.GetInstance().PlayOneshotSound(sound);

    /// <summary>
    /// A straight blend lifted by a parabola: 4 * share * (1 - share) is 0 at both ends and 1
    /// halfway, where the full height is reached. Y grows downwards, hence the minus.
    /// </summary>
    private static Vector2 Arc(Vector2 from, Vector2 to, float height, float share) =>
        Vector2.Lerp(from, to, share) - new Vector2(0, height * 4 * share * (1 - share));

    private float Wave(float speed) => MathF.Sin(_clock * speed);

    // The angle and the bend.
    private Vector2 RodPose(float progress) => Kernel.Phase switch
    {
        Idle when Kernel.IsCastAsked => new(-88, -6),
        Cast => progress < Release ? new(-128, -28) : new(-32, 18),
        FishingPhase.Wait => new(-42 + Wave(2), 16),
        SetHook => new(-78, 84),
        BreakFree => new(-64 + (Wave(7) * 7), 78 + (Wave(11) * 12)),
        BreakFreeViolently => new(-72 + (Wave(13) * 11), 122 + (Wave(21) * 16)),
        CatchResult or Show when Result.IsItemOnHook => new(-72, 62 + (Wave(9) * 4)),
        _ => new(-58 + Wave(1.5f), 10),
    };

    private void PlaceLine(float progress)
    {
        var rod = Parts.Rod;
        var hanging = rod.Tip + new Vector2(Wave(2.4f) * 10, 90);
        // Progress after the release, stretched to 0 to 1: up to 0.45 it gives 0, and 0.725 gives
        // 0.5.
        var flight = Math.Max(0, (progress - Release) / (1 - Release));
        // The bobber's place and the hook's depth below it. Depths connect from phase to phase:
        // Wait sinks the hook from 80 to 270 in its first third, BreakFree raises it to 180, and
        // the violent fight and CatchResult carry on from there.
        var (bobber, drop) = Kernel.Phase switch
        {
            Cast => (Arc(hanging, Spot, 330, flight), Leader),
            FishingPhase.Wait => (Spot + new Vector2(0, progress > 0.7f ? Math.Max(0, Wave(18)) * 16 : Wave(3) * 5),
                float.Lerp(Leader, Depth, Math.Min(1, progress * 3))),
            SetHook => (Spot + new Vector2(0, 70 * MathF.Sin(progress * MathF.PI)), Depth),
            BreakFree => (Spot + new Vector2(Wave(5) * 70, 24), Depth - (progress * 90)),
            BreakFreeViolently => (Spot + new Vector2(Wave(8) * 130, 50 + (Wave(13) * 26)), Depth - 90),
            CatchResult => (Arc(Spot, hanging, 260, progress), float.Lerp(Depth - 90, Leader, Math.Min(1, progress * 2))),
            _ => (hanging, Leader),
        };
        var tug = Kernel.Phase is BreakFree or BreakFreeViolently ? (bobber.X - Spot.X) * 0.5f : Wave(2) * 8;
        (rod.Bobber, rod.Hook, rod.Slack) = (bobber, bobber + new Vector2(tug, drop), Kernel.Phase == FishingPhase.Wait ? 46 : 0);
        (Parts.Bobber.LocalPosition, Parts.Hook.LocalPosition) = (rod.Bobber, rod.Hook);
    }

    private void PlaceFish(float progress)
    {
        var angle = Kernel.Phase switch
        {
            FishingPhase.Wait => 180 + (Wave(9) * 5),
            SetHook => 215,
            BreakFree or BreakFreeViolently => 270 + (Wave(5) * 35) + (Wave(26) * 12),
            _ => 270 + (Wave(14) * 14),
        };
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle));
        // While waiting, the fish closes in from the lower right, ever more slowly: the offset is
        // (480, 160) at progress 0, a quarter of that at 0.5 and gone at 1.
        var approach = Kernel.Phase == FishingPhase.Wait ? (1 - progress) * (1 - progress) * new Vector2(480, 160) : default;
        // Sets the fish back from the hook along its own direction, so that the hook sits 72 *
        // scale ahead of it: at 270 degrees, pointing up, the fish hangs below the hook.
        Parts.Fish.LocalPosition = Parts.Rod.Hook + approach - (new Vector2(cos, sin) * 72 * _fishScale);
        Parts.Fish.LocalRotation = _isUpright ? Wave(12) * 10 : angle;
        // Turning a figure to about 180 degrees puts it upside down, and the vertical flip rights
        // it; upright catches only wobble and need no flip.
        Parts.Fish.LocalScale = new Vector2(_fishScale, _isUpright ? _fishScale : -_fishScale);
    }

    private void OnBeginPhase(FishingPhase phase, bool success)
    {
        if (phase == Idle)
        {
            DisplayParts(true);
        }

        switch (phase)
        {
            case Idle when !_isFishFree:
                // A fish still pinned at Idle was not let go by Land, so it flies to the hold and
                // shrinks away.
                LetGo(Parts.Fish.TweenArc(Hold, 160, 0.45f));
                Parts.Fish.TweenScale(Vector2.Zero, 0.45f).WithEase(Ease.InCubic);
                break;
            case Cast:
                Parts.Hero.PlayOnce("attack");
                break;
            case FishingPhase.Wait:
                // The result must already hold the item when Wait begins: its figure approaches in
                // a murky tint, which Land turns white on success.
                ShowFish(Murky);
                Splash("splash");
                _effects.AutoEffect("fishing-ripple", Spot);
                break;
            case SetHook:
                Shout("fish_bite");
                Splash("fish-bite");
                break;
            case BreakFree:
                _effects.AutoEffect(Result.IsKing ? "fishing-struggle-king" : "fishing-struggle", Spot);
                break;
            case BreakFreeViolently:
                Shout("fish_fight");
                Splash("splash");
                break;
            case CatchResult:
                Land(success);
                break;
        }
    }

    private void Land(bool success)
    {
        _effects.TrashEffect();
        Parts.Shout.Active = false;
        Parts.Hero.PlayOnce(success ? "cheer" : "hit");
        Splash(success ? "fish-catch" : "boing");
        if (success)
        {
            Parts.Catch.Color = Color.White;
            Parts.Glint.Play();
        }
        else
        {
            (Parts.Fish.LocalRotation, Parts.Fish.LocalScale) = (20, new Vector2(_fishScale));
            LetGo(Parts.Fish.TweenLocalPosition(Spot + new Vector2(520, 520), 0.6f));
        }
    }

    private void LetGo(Tween way)
    {
        _isFishFree = true;
        way.OnComplete(() => Parts.Fish.Active = false);
    }

    private void ShowFish(Color color)
    {
        // An earlier fish may still be on its way out, and the end of that tween would hide the
        // new one.
        Parts.Fish.KillTweens();
        Parts.Catch.Figure = Result.Item.Resources;
        (Parts.Fish.Active, Parts.Catch.Color, Parts.Crown.Active) = (true, color, Result.IsKing);
        (_isFishFree, _fishScale) = (false, 0.25f + (Result.Item.Radius / 110));
        // Compares by the order of the enum: this group and those after it are held upright
        // instead of being turned along the line.
        _isUpright = Result.Item.Group >= FishingGroup.AquaticOrganisms;
    }

    private void Splash(string sound)
    {
        _effects.AddEffect("fishing-splash", Spot);
        Play(sound);
    }

    private void Shout(string key)
    {
        (Parts.Shout.Active, Parts.Shout.Key) = (true, key);
        Parts.Shout.PopIn(from: 0.2f);
    }

    // A snapped line takes the bobber and the hook with it.
    private void DisplayParts(bool isShown) => Parts.Rod.HasLine = Parts.Bobber.Active = Parts.Hook.Active = isShown;

    /// <summary>
    /// The changed piece is not looked at and the whole tackle is redrawn, so Open can pass any
    /// type.
    /// </summary>
    private void ShowTackle(TackleType changed)
    {
        Parts.Rod.Color = Color.Parse(TackleEntity.Of(TackleType.Rod).Table.Spine);
        Parts.Rod.LineColor = Color.Lerp(Color.White, Color.Parse(TackleEntity.Of(TackleType.Line).Table.Spine), LineTint);
        Parts.Boat.Show(TackleEntity.Of(TackleType.Boat).Table.Icon);
        Parts.Bobber.Show(TackleEntity.Of(TackleType.Bobber).Table.Spine);
        Parts.Hook.Show(TackleEntity.Of(TackleType.Hook).Table.Spine);
    }
}
