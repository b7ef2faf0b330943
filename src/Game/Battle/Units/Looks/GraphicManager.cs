namespace Game.Battle;

/// <summary>The look of a unit: its picture, shadow, box and mount points below one node that turns left and right.</summary>
/// <remarks>The box and the mount points stay put; only the picture darts, flinches and flies.</remarks>
public sealed partial class GraphicManager
{
    private const float FlashSeconds = 0.5f;
    private const float BrightestFlash = 0.7f;

    private DIR _dir = DIR.LEFT;
    private float _timeScale = 1;
    private float _fillPhase;
    private float _skinSecondsLeft;
    private float _skinBlockedFor;
    private string? _missingSkin;
    private float _cheerSecondsLeft;
    private int _clipsStarted;
    private FlashLimit _flashes = new();

    /// <summary>The facing, which is also the sign of the look's horizontal scale.</summary>
    public enum DIR
    {
        LEFT = 1,
        RIGHT = -1,
    }

    public Node go { get; }

    public BoxCollider Collider { get; }

    public DummyConfig Mounts { get; private set; } = null!;

    /// <summary>None for a look that is a plain picture or a house.</summary>
    public Figure? Figure => _picture as Figure;

    /// <summary>None for a house, which shows its own blows.</summary>
    public UnitMotion? Motion { get; private set; }

    private float WorldScale => Math.Abs(go.WorldMatrix.M11);

    public DIR GetDir() => _dir;

    public void SetDir(DIR dir)
    {
        _dir = dir;
        if (_picture != null && go.LocalScale.X * (int)dir < 0)
        {
            go.LocalScale *= new Vector2(-1, 1);
        }
    }

    public void PlayAnim(string name) => PlayAnim(name, SpriteAniConfigs.GetLoopConfig(name));

    /// <summary>Plays an animation; one that does not loop starts again when it is playing already.</summary>
    public void PlayAnim(string name, bool loop)
    {
        if (Figure is { } figure && !(loop && figure.Loop && figure.ClipName == name))
        {
            figure.Play(name, loop);
            _clipsStarted++;
        }
    }

    public string? GetAnimName() => Figure?.ClipName;

    public float GetAnimationDuration(string name, float fallback = 0) => Figure?.ClipLength(name, fallback) ?? fallback;

    /// <summary>A factor on the time of the animations; 0 freezes the look.</summary>
    public void SetTime(float scale)
    {
        _timeScale = scale;
        Figure?.Speed = scale;
    }

    public void SetSortingLayer(string name) => _group?.SortingLayer = name;

    public void SetOrderInLayer(int order)
    {
        _group?.Order = order;
        _shadow?.Order = order - 1;
    }

    public void RemoveShadow() => _shadow?.Node.Active = false;

    /// <summary>Shows or hides all that is drawn; the unit can still be hit.</summary>
    public void SetRanderEnable(bool enabled) => go.Alpha = enabled ? 1 : 0;

    /// <summary>Flashes white, unless it has only just done so.</summary>
    public void Flicking()
    {
        if (_flashes.TryBegin())
        {
            _fillPhase = 1;
        }
    }

    /// <summary>Shows a skin for a while and then ignores further calls for <paramref name="wait"/> seconds.</summary>
    public void SwitchSkin(string name, float duration, float wait)
    {
        if (_skinBlockedFor > 0 || name == _missingSkin)
        {
            return;
        }

        if (Figure?.SetSkin(name) == true)
        {
            (_skinSecondsLeft, _skinBlockedFor) = (duration, duration + wait);
        }
        else
        {
            // Most defenders lack the skin of a hit, and looking for it again at every blow would make garbage.
            _missingSkin = name;
        }
    }

    /// <summary>Darts at a target so as to arrive when the blow lands, stays for further blows, and comes back.</summary>
    public void LungeAt(BoxCollider target, float farthest, float seconds, float stay = 0)
    {
        var (own, other) = (Collider.Bounds, target.Bounds);
        var ahead = _dir == DIR.RIGHT ? other.X - own.MaxX : own.X - other.MaxX;

        // An arm reaches almost half the body's width beyond the box; a flyer is jumped at, and itself swoops.
        var way = Motion?.Build == UnitBuild.Flyer
            ? new Vector2(0, Math.Clamp(other.Center.Y - own.Center.Y, -farthest, 0))
            : Vector2.Clamp(new(ahead - (own.Width * 0.45f), other.Y - own.MaxY + (own.Height / 4)), Vector2.Zero, new Vector2(farthest));
        Motion?.Lunge(way / WorldScale, seconds, stay);
    }

    /// <summary>Rushes out of the view and comes back in from its other side.</summary>
    public void Lap(Rect view, float seconds)
    {
        var own = Collider.Bounds;
        var toTheEdge = _dir == DIR.RIGHT ? view.MaxX - own.Center.X : own.Center.X - view.X;
        Motion?.Lap((toTheEdge + own.Width) / WorldScale, (view.Width + (2 * own.Width)) / WorldScale, seconds);
    }

    /// <summary>Walks in from outside the view, where a large unit would else show up in one piece at its edge.</summary>
    public void WalkInto(Rect view, float seconds)
    {
        // What a boss carries reaches up to three quarters of the body's width beyond the box.
        var own = Collider.Bounds;
        var inside = (own.Width * 0.75f) + (own.Center.X > view.Center.X ? view.MaxX - own.X : own.MaxX - view.X);
        if (inside > 0 && (own.Center.X > view.MaxX || own.Center.X < view.X))
        {
            Motion?.Arrive(inside / WorldScale, seconds);
        }
    }

    /// <summary>Takes the facing, animation, darts and flashes of another look.</summary>
    public void Mimic(GraphicManager original)
    {
        SetDir(original.GetDir());
        if (original.GetAnimName() is { } animation && (animation != GetAnimName() || original._clipsStarted != _clipsStarted))
        {
            PlayAnim(animation, original.Figure!.Loop);
        }

        _clipsStarted = original._clipsStarted;
        _picture?.Flash = original._picture?.Flash ?? 0;
        Figure?.Speed = original.Figure?.Speed ?? 1;
        if (original.Motion is { } motion)
        {
            Motion?.Mimic(motion);
        }
    }

    /// <summary>How long a death animation takes, with the fall that goes with it.</summary>
    public float GetDefeatDuration(string clip) => Math.Max(GetAnimationDuration(clip), Motion?.DefeatSeconds ?? 0);

    public void PlayDefeat(string clip)
    {
        PlayAnim(clip);
        Motion?.Defeat();
    }

    /// <summary>For a while, cheers whenever there is nothing else to do.</summary>
    public void Cheer(float seconds) => _cheerSecondsLeft = seconds;

    /// <summary>Leaves the street in a puff.</summary>
    public void Vanish()
    {
        if (Motion is { } motion && go.Alpha > 0)
        {
            EffectManager.GetInstance().AddToWorld(motion.Build == UnitBuild.Giant ? UnitEffects.BigPuff : UnitEffects.Puff, motion.Center);
            go.Alpha = 0;
        }
    }

    public void Update(float delta)
    {
        if (Motion is not { } motion)
        {
            return;
        }

        motion.Update(delta * _timeScale);
        Figure?.Speed = motion.IsFrozen ? 0 : _timeScale;
        if (_fillPhase > 0)
        {
            // The steep power keeps the white to a few frames, so that a unit under constant fire keeps its colours.
            _picture!.Flash = BrightestFlash * MathF.Pow(_fillPhase, 8);
            _fillPhase -= delta / FlashSeconds;
        }

        if (_skinBlockedFor > 0)
        {
            UpdateSkin(delta);
        }

        if (_cheerSecondsLeft > 0)
        {
            UpdateCheer(delta);
        }
    }

    private void UpdateCheer(float delta)
    {
        _cheerSecondsLeft -= delta;
        if (GetAnimName() is SpriteAniConfigs.SpineAniIdle or SpriteAniConfigs.SpineAniCheer)
        {
            PlayAnim(_cheerSecondsLeft > 0 ? SpriteAniConfigs.SpineAniCheer : SpriteAniConfigs.SpineAniIdle);
        }
    }

    private void UpdateSkin(float delta)
    {
        if (_skinSecondsLeft > 0 && _skinSecondsLeft <= delta)
        {
            Figure?.SetSkin(Figure.DefaultSkin);
        }

        _skinSecondsLeft -= delta;
        _skinBlockedFor -= delta;
    }

    private void OnClipFinished(string clip)
    {
        if (clip != SpriteAniConfigs.SpineAniDie)
        {
            PlayAnim(SpriteAniConfigs.SpineAniIdle, loop: true);
        }
    }

    private void OnFootfall(string clipEvent)
    {
        if (clipEvent is "step" or "thud" && go.Alpha > 0)
        {
            EffectManager.GetInstance().AddToWorld(clipEvent == "step" ? UnitEffects.Step : UnitEffects.Dust, go.Position);
            Battlefield.PlaySound("step-heavy", go.Position);
        }
    }
}
