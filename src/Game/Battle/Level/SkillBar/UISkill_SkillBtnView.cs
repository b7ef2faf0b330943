using System.Globalization;
using static Game.Battle.eSkillBtnStatus;

namespace Game.Battle;

/// <summary>One round button of the skill bar. It counts its skill's release and cool-down down by itself, on the fight's clock.</summary>
public sealed class UISkill_SkillBtnView : Button
{
    private const float RingDegreesPerSecond = 300;
    private const float FlipSeconds = 0.8f;

    private float _seconds;
    private float _secondsLeft;
    private int _shownSeconds;

    /// <summary>A mystic button is smaller, shows no seconds, and flips like a coin when its skill is released.</summary>
    public bool IsMystic { get; set; }

    /// <summary>0 for none.</summary>
    public int SkillID { get; private set; }

    public eSkillBtnStatus CurrentSkillBtnStatus { get; private set; }

    private UISkill_SkillBtnComponents Parts => field ??= UISkill_SkillBtnComponents.Bind(this);

    /// <summary>Shows a lock or an empty slot.</summary>
    public void ShowNoSkill(bool isLocked)
    {
        SkillID = 0;
        SwitchSkillBtnStatus(isLocked ? LOCK : Empty);
    }

    /// <summary>Shows a skill, ready unless it is the one shown already.</summary>
    public void ShowSkill(int skillID, string? icon)
    {
        Parts.Icon.Show(icon);
        if (skillID != SkillID)
        {
            SkillID = skillID;
            SwitchSkillBtnStatus(READY);
        }
    }

    public void SwitchSkillBtnStatus(eSkillBtnStatus status, float seconds = 0, float passed = 0)
    {
        if (status == READY && CurrentSkillBtnStatus == CD)
        {
            Parts.Face.Bump();
            SoundManager.GetInstance().PlayOneshotSound("skill-ready", isOnField: true);
        }

        (CurrentSkillBtnStatus, _seconds, _secondsLeft) = (status, seconds, seconds - passed);
        Parts.Socket.Active = status is LOCK or Empty;
        Parts.Lock.Active = status == LOCK;
        Parts.Plus.Active = status == Empty;
        Parts.Face.Active = !Parts.Socket.Active;
        Parts.Ring.Active = Parts.Glow.Active = status == RELEASE;
        Parts.Wedge.Active = status == CD;
        Parts.Seconds.Active = status == CD && !IsMystic;
        Parts.Coin.LocalScale = Vector2.One;
        ShowTime();
    }

    protected override void Tick(float seconds)
    {
        base.Tick(seconds);
        if (CurrentSkillBtnStatus is not (RELEASE or CD) || Scheduler.Scheduler.GetInstance().IsLevelPaused)
        {
            return;
        }

        _secondsLeft -= Time.Delta;
        if (_secondsLeft <= 0)
        {
            SwitchSkillBtnStatus(READY);
        }

        ShowTime();
    }

    private void ShowTime()
    {
        Parts.Wedge.Fill = Parts.Glow.Fill = _seconds > 0 ? _secondsLeft / _seconds : 0;
        var passed = _seconds - _secondsLeft;
        Parts.Ring.LocalRotation = passed * RingDegreesPerSecond;
        if (IsMystic && CurrentSkillBtnStatus == RELEASE)
        {
            Parts.Coin.LocalScale = new Vector2(MathF.Cos(MathF.Tau * Math.Min(1, passed / FlipSeconds)), 1);
        }

        var wholeSeconds = (int)MathF.Ceiling(_secondsLeft);
        if (wholeSeconds != _shownSeconds)
        {
            _shownSeconds = wholeSeconds;
            Parts.Seconds.Text = wholeSeconds.ToString(CultureInfo.InvariantCulture);
        }
    }
}
