using Extend.Sound;

namespace Game.Services;

/// <summary>
/// Plays a film: a view file of figures and scenery, moved by the clip of the same name. The clip's events are cues such as "rumbo:roar"
/// for a figure, "dust:play" for an effect and "sound:stomp".
/// </summary>
public sealed class FilmStage : Widget
{
    private const string SoundCue = "sound";

    private Widget? _scene;
    private ClipPlayer? _player;

    /// <summary>Raised when the film has come to its end.</summary>
    public Signal Ended { get; } = new();

    public bool IsPlaying => _player is { IsPlaying: true, Enabled: true };

    /// <summary>How far the film has come.</summary>
    public float Seconds => _player?.Seconds ?? 0;

    public static float LengthOf(string film) => ClipPlayer.ClipLength(film);

    public void Play(string film)
    {
        Stop();
        _scene = ViewFiles.Build(film, this);
        _player = _scene.Add<ClipPlayer>();
        _player.Unscaled = true;
        _player.Event.Add(OnCue);
        _player.Finished.Add(_ => Ended.Raise());
        _player.Play(film);
    }

    /// <summary>Goes on from another moment after a short pause.</summary>
    public void SkipTo(float seconds, float pause)
    {
        if (_player is { } player)
        {
            player.Seek(seconds);
            player.Speed = 0;
            player.Node.Scope.Add(Tween.Timer(pause, () => player.Speed = 1).Unscaled());
        }
    }

    /// <summary>Ends the film where it stands; its last picture stays.</summary>
    public void Freeze() => _player?.Enabled = false;

    public void Stop()
    {
        _scene?.Destroy();
        (_scene, _player) = (null, null);
    }

    private static void PlaySound(string name)
    {
        // The game itself is silent during a film, but the player's switch holds for both.
        if (SettingProxy.GetInstance().GetSettingValue_bool(GameConstants.SETTING_TYPE_AMBIENT_SOUNDS))
        {
            new SoundAgent { volume = SoundManager.GetInstance().soundVolume }.Play(name);
        }
    }

    private void OnCue(string cue)
    {
        var (target, action) = cue.Split(':') is [var first, var second] ? (first, second) : (cue, "");
        if (target == SoundCue)
        {
            PlaySound(action);
            return;
        }

        switch (_scene!.Search(target))
        {
            case FigureView figure when figure.Actor.Play(action):
                break;
            case EffectView effect:
                effect.Play();
                break;
            default:
                Log.ErrorOnce($"Nothing in the film \"{_scene.Name}\" answers the cue \"{cue}\".");
                break;
        }
    }
}
