/*
 * Shows and flips one setting whose value lives elsewhere: in Screen for the full screen, in
 * SettingProxy for the others. Act stores the new value, slides the knob through ShowPosition,
 * adjusts the sound and posts MSG_SETTING_CHANGED; Tick follows changes made elsewhere. Setting
 * has to be assigned before Refresh or a tap, because it selects the value behind IsOn.
 */
using static Game.Config.GameConstants;

namespace Game.Home;

/// <summary>The switch of one setting: a tap stores the new value and puts it into effect.</summary>
public sealed class SettingSwitch : Button
{
    private const float SlideSeconds = 0.18f;
    private const float KnobTravel = 48;
    private const float CaptionShift = 25;

    private Tween? _slide;
    private float _position;

    public int Setting { get; set; }

    private bool IsOn
    {
        get => Setting == SETTING_TYPE_FULL_SCREEN ? Screen.IsFullScreen : SettingProxy.GetInstance().GetSettingValue_bool(Setting);
        set
        {
            if (Setting == SETTING_TYPE_FULL_SCREEN)
            {
                Screen.IsFullScreen = value;
            }
            else
            {
                SettingProxy.GetInstance().SetSettingValue(Setting, value);
            }
        }
    }

    private SettingSwitchComponents Parts => field ??= SettingSwitchComponents.Bind(this);

    public void Refresh() => ShowPosition(IsOn ? 1 : 0);

    protected override void Act()
    {
        // The second half of a double click must not undo the first.
        if (_slide is { IsPlaying: true })
        {
            return;
        }

        // Kept in a local, because IsOn gives the new value once it is written and the steps below
        // need one fixed answer.
        var on = !IsOn;
        IsOn = on;
        _slide = Tween.Value(on ? 0 : 1, on ? 1 : 0, SlideSeconds, ShowPosition).WithTarget(this).Unscaled();
        if (Setting == SETTING_TYPE_BGM)
        {
            // Mute is the opposite of the switch: on gives false.
            SoundManager.GetInstance().musicMute = !on;
        }
        else if (Setting == SETTING_TYPE_AMBIENT_SOUNDS)
        {
            SoundManager.GetInstance().soundMute = !on;
        }

        SoundManager.GetInstance().PlayOneshotSound(on ? "toggle" : "toggle-off");
        MSG_SETTING_CHANGED.Post(Setting, on);
    }

    // A key changes the full screen too.
    protected override void Tick(float seconds)
    {
        base.Tick(seconds);
        // During a slide the position lies between 0 and 1, and a refresh would make the knob jump
        // to its end. At rest it has to be exactly 0 or 1, so any difference means that the value
        // has changed.
        if (_slide is not { IsPlaying: true } && _position != (IsOn ? 1 : 0))
        {
            Refresh();
        }
    }

    /// <summary>
    /// A share of 0 is off and 1 is on; at 0.5 the knob stands at 24 with the colours half mixed.
    /// The caption goes by IsOn instead, so it changes at the start of a slide and sits opposite
    /// the knob's goal.
    /// </summary>
    private void ShowPosition(float share)
    {
        _position = share;
        Parts.Knob.LocalPosition = new Vector2(KnobTravel * share, 0);
        Parts.Track.Color = Color.Lerp(Theme.ColorOf("common"), Theme.ColorOf("fine"), share);
        Parts.State.Key = IsOn ? "设置开文字" : "设置关文字";
        Parts.State.LocalPosition = new Vector2(IsOn ? -CaptionShift : CaptionShift, 0);
    }
}
