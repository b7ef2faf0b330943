namespace Game.Battle;

/// <summary>One of the six slots on the skill screen: locked, free, or holding a skill.</summary>
public sealed class SkillSocket : Button
{
    private Tween? _unlocking;

    public Button Remove => Parts.Remove;

    private SkillSocketComponents Parts => field ??= SkillSocketComponents.Bind(this);

    /// <param name="slot">The saved slot; one that has yet to show its unlock keeps its padlock for that.</param>
    /// <param name="skill">What it holds.</param>
    /// <param name="isReplacing">Whether another skill waits for a slot.</param>
    public void Show(SkillSlot slot, SkillProp? skill, bool isReplacing)
    {
        Parts.Padlock.Active = slot.isLock || slot.playAni || _unlocking is { IsPlaying: true };
        Parts.Plus.Active = !Parts.Padlock.Active && skill is null;
        Parts.Filled.Active = skill is not null;
        Parts.Hand.Active = skill is not null && isReplacing;
        Remove.Active = skill is not null && !isReplacing;
        if (skill is not null)
        {
            Parts.Icon.Show(skill.Row);
            Parts.Level.Text = UIHelper.FormatLevel(skill.Level);
        }
    }

    /// <summary>Says under the slot when that feature unlocks it; null for nothing.</summary>
    public void ShowCondition(string? systemId) =>
        Parts.Note.Text = systemId is null ? "" : UICommonTools.ShortUnlockText(systemId);

    public void PlayArrival()
    {
        Parts.Filled.PopIn(from: 1.5f);
        Parts.Sparkle.Play();
    }

    public void PlayUnlock() => _unlocking = Parts.Padlock.BurstOff(Parts.Sparkle, () => Parts.Plus.Active = !Parts.Filled.Active);
}
