namespace Game.Battle;

/// <summary>The names of the units' animations, and which of them loop.</summary>
public static class SpriteAniConfigs
{
    public const string SpineAniIdle = "idle";
    public const string SpineAniWalk = "walk";
    public const string SpineAniStun = "stun";
    public const string SpineAniCheer = "cheer";
    public const string SpineAniDie = "die";
    public const string SpineAniHit = "hit";
    public const string SpineAniKick = "kick";
    public const string SpineAniAttack = "attack";
    public const string SpineAniSkill4 = "skill4";
    public const string SpineAniSkill5 = "skill5";
    public const string SpineAniSkill6 = "skill6";

    /// <summary>The move that only this hero or partner has.</summary>
    public const string SpineAniSignature = "signature";

    public const string HitSkin = "hit";

    /// <summary>Whether an animation loops; an unknown one does.</summary>
    public static bool GetLoopConfig(string name)
    {
        if (name is SpineAniDie or SpineAniHit or SpineAniKick or SpineAniAttack or SpineAniSkill4 or SpineAniSkill5 or SpineAniSkill6
            or SpineAniSignature)
        {
            return false;
        }

        if (name is not (SpineAniIdle or SpineAniWalk or SpineAniStun or SpineAniCheer))
        {
            DebugLog.Error($"动作配错了, 找策划确认: {name}");
        }

        return true;
    }
}
