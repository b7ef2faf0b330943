namespace Game.Battle;

/// <summary>What a skill button shows; the middle three are the states that skills report.</summary>
public enum eSkillBtnStatus
{
    LOCK = 0,
    READY = Skill.State.USABLE,
    RELEASE = Skill.State.RELEASE,
    CD = Skill.State.CD,
    Empty = 4,
}
