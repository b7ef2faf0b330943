/*
 * Draws the running game and passes presses back to it. Show binds a game, resets the pools and
 * listens to its waves and cues; from then on Tick reads positions, health and the shelter's
 * values, while cues set off effects, sounds and the hero's leap. _shown and Parts.Raiders run in
 * parallel: the widget at an index shows the enemy at that index, and null marks a free place.
 * Show has to come before ShowLives, which needs a game.
 */
namespace Game.Events.Stomp;

/// <summary>Shows a stomp game from above and turns every press on it into a stomp.</summary>
public sealed class StompBoard : Widget
{
    private const float UnitSize = 80;
    private const int EffectCount = 24;
    private const int PrintCount = 8;
    private const float LandingPose = 0.4f;

    private static readonly Vector2 HeroStart = new(-2.8f, -0.6f);

    private readonly List<MonsterStompEnemy?> _shown = [];
    private MonsterStompServiceLogic? _game;
    private int _nextEffect;
    private int _nextPrint;

    public override bool TakesPress => true;

    private StompBoardComponents Parts => field ??= StompBoardComponents.Bind(this);

    /// <summary>
    /// Reverses ToPixels: a press at the local point (160, -40) is the place (2, 0.5) of the field.
    /// Before Show there is no game, and a press does nothing.
    /// </summary>
    public override void OnPointerDown(PointerEvent pointer) =>
        _game?.Player.Stomp(Parts.Ground.ToLocal(pointer.Position) / new Vector2(UnitSize, -UnitSize));

    /// <summary>A place of the field on the canvas.</summary>
    public Vector2 PointOf(Vector2 place) => Parts.Ground.ToWorld(ToPixels(place));

    public void Show(MonsterStompServiceLogic game, Scope scope)
    {
        _game = game;
        _shown.Clear();
        Parts.Raiders.Show(_shown, static (_, _) => { });
        // The array only gives the number of widgets; its values are ignored.
        Parts.Effects.Show(new int[EffectCount], static (effect, _) => effect.Root.Stop());
        Parts.Prints.Show(new int[PrintCount], static (print, _) => print.Root.Alpha = 0);
        Parts.Hero.ShowRole(Player.GetInstance().CurrentRoleID);
        Parts.Hero.LocalPosition = ToPixels(HeroStart);
        Parts.Repair.Active = game.Shelter.Config.HPRecoverCD > 0;
        Parts.Load.Active = game.Shelter.Config.SkillCD > 0;
        game.Waves.Released.Add(scope, Admit);
        game.Cued.Add(scope, cue => Play(cue.Cue, ToPixels(cue.Place)));
        ShowLives();
    }

    public void ShowLives()
    {
        Parts.Lives.Value = (float)_game!.Shelter.Hp / _game.Shelter.HpMax;
        Parts.LivesText.Text = $"{_game.Shelter.Hp}/{_game.Shelter.HpMax}";
    }

    protected override void Tick(float seconds)
    {
        if (_game == null)
        {
            return;
        }

        for (var i = 0; i < _shown.Count; i++)
        {
            Follow(i);
        }

        SortByDepth();
        (Parts.Repair.Value, Parts.Load.Value) = (_game.Shelter.RepairShare, _game.Shelter.LoadShare);
        Parts.Tower.Active = _game.Shelter.AmmunitionCount > 0;
        Parts.Shots.Value = _game.Shelter.AmmunitionCount;
    }

    /// <summary>
    /// Vertical places change their sign on the way to pixels: (-2.8, -0.6) becomes (-224, 48).
    /// </summary>
    private static Vector2 ToPixels(Vector2 place) => place * new Vector2(UnitSize, -UnitSize);

    private void Admit(MonsterStompEnemy enemy)
    {
        // Looks for a free place before adding one, so the pool grows only to the largest number
        // of raiders shown at once. List and pool have to grow together, or their indexes no
        // longer match.
        if (!_shown.Contains(null))
        {
            _shown.Add(null);
            Parts.Raiders.Add();
        }

        var slot = _shown.IndexOf(null);
        var raider = Parts.Raiders[slot];
        _shown[slot] = enemy;
        raider.Root.Active = true;
        raider.Body.Figure = enemy.Config.Mod;
        raider.Body.Motion = "walk";
        raider.Body.Facing = enemy.Position.X < 0 ? Facing.Right : Facing.Left;
        raider.Body.SetScale(enemy.Config.Size);
        // With size 1.5 and a body 200 high the bar goes to -50; with size 1 it stays at 0.
        raider.Health.LocalPosition = new Vector2(0, (1 - enemy.Config.Size) * raider.Body.Size.Y / 2);
        // Places the raider at once, or a reused widget would stand where the last one left it
        // until the next Tick.
        Follow(slot);
    }

    private void Follow(int slot)
    {
        var raider = Parts.Raiders[slot];
        // A free place and a gone enemy end alike: the place is null and the widget is hidden, but
        // kept for Admit to use again.
        if (_shown[slot] is not { IsGone: false } enemy)
        {
            (_shown[slot], raider.Root.Active) = (null, false);
            return;
        }

        raider.Root.LocalPosition = ToPixels(enemy.Position);
        // Opaque from 2 seconds left, half seen at 1.5 and invisible from 1.
        raider.Root.Alpha = Math.Clamp(enemy.SecondsLeftLying - 1, 0, 1);
        raider.Health.Active = enemy.Hp > 0 && enemy.Config.Hp > 1;
        raider.Health.Value = (float)enemy.Hp / enemy.Config.Hp;
        raider.Body.Actor.Speed = _game!.Pause ? 0 : _game.TimeScale;
        // The first match wins: a dead raider lies even if it is dizzy, and a dizzy one does not
        // cheer at a loss.
        var motion = enemy.Hp == 0 ? "die" : enemy.IsDizzy ? "stun" : _game.Lose ? "cheer" : "walk";
        if (raider.Body.Motion != motion)
        {
            raider.Body.Motion = motion;
        }
    }

    // One pass a frame keeps up with walkers, who change places rarely.
    private void SortByDepth()
    {
        var raiders = Parts.Raiders.Parent.Children;
        for (var i = 1; i < raiders.Count; i++)
        {
            // The comparison is strict, so raiders at the same height keep their order instead of
            // changing places every frame.
            if (raiders[i].LocalPosition.Y < raiders[i - 1].LocalPosition.Y)
            {
                raiders[i].SiblingIndex = i - 1;
            }
        }
    }

    private void Play(StompCue cue, Vector2 point)
    {
        switch (cue)
        {
            case StompCue.Entered:
                Burst("puff", point);
                break;
            case StompCue.Leapt:
                Leap(point);
                break;
            case StompCue.Landed:
                LeavePrint(point);
                Burst("quake", point, "stomp", scale: 0.6f);
                Quake(10, 0.2f);
                break;
            case StompCue.Hurt:
                Burst("hit", point, "punch-medium");
                break;
            case StompCue.Toppled:
                Burst("crit", point, "foe-pop", scale: 0.7f);
                break;
            case StompCue.Spiked:
                Burst("icicles", point, "cork-shot", scale: 0.6f);
                Parts.Tower.Bump(1.3f);
                break;
            case StompCue.Blast:
                Burst("shockwave", point, "house-collapse", scale: 2.5f);
                Burst("explosion-big", point, scale: 1.6f);
                Quake(26, 0.9f);
                break;
            case StompCue.GotIn:
                Burst("house-chips", point, "house-hit");
                Parts.Home.Refuse();
                // Tick does not draw the shelter's lives, so a cue that comes with a change of
                // them has to call ShowLives.
                ShowLives();
                break;
            case StompCue.Repaired:
                Burst("heal", point, "heal");
                ShowLives();
                break;
        }
    }

    private void Leap(Vector2 point)
    {
        var hero = Parts.Hero;
        hero.Facing = point.X < hero.LocalPosition.X ? Facing.Left : Facing.Right;
        hero.PlayOnce("stomp");
        // Has to follow PlayOnce, since it moves within the clip that has just begun.
        hero.Actor.Seek(LandingPose);
        // Ends a leap still under way, which would otherwise go on pulling the hero to the older
        // place.
        hero.KillTweens();
        hero.TweenLocalPosition(point, MonsterStompPlayer.LeapSeconds);
    }

    private void LeavePrint(Vector2 point)
    {
        // Prints are used in a ring, so the ninth takes the widget of the first. Its old fade has
        // to be stopped, or it would go on dimming the new print.
        var print = Parts.Prints[_nextPrint++ % PrintCount].Root;
        print.KillTweens();
        (print.LocalPosition, print.Alpha) = (point, 0.45f);
        print.TweenAlpha(0, 2.5f);
    }

    private void Burst(string effect, Vector2 point, string? sound = null, float scale = 1)
    {
        var view = Parts.Effects[_nextEffect++ % EffectCount].Root;
        (view.Effect, view.LocalPosition) = (effect, point);
        view.SetScale(scale);
        view.Play();
        SoundManager.GetInstance().PlayOneshotSound(sound);
    }

    private void Quake(float strength, float seconds)
    {
        if (!Comfort.ReducedMotion)
        {
            // Completes a shake still running, so that the next starts from the ground's place of
            // rest. Presses and effects are measured from the ground, and a leftover offset would
            // shift them.
            Parts.Ground.KillTweens(complete: true);
            Parts.Ground.Shake(new Vector2(strength), seconds, vibrato: 24);
        }
    }
}
