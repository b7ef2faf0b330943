/*
 * Turns the skill's weight and the critical flag into a burst, a flinch, a freeze, a camera shake,
 * a sound and a hop. SkillImpact calls Play at most once for each impact, after its hits, and only
 * if one of them hurt.
 */
namespace Game.Battle;

/// <summary>Makes a blow that has landed look and sound as heavy as it is. It changes nothing in the fight.</summary>
public static class HitFeel
{
    private const float FreezeSeconds = 0.04f;
    private const float CriticalFreezeSeconds = 0.08f;
    private const float ShakeSeconds = 0.1f;
    private const float ShakePixels = 4;
    private const float Push = 14 / Visual.PixelsPerUnit;
    private const float HopHeight = 44 / Visual.PixelsPerUnit;

    public static void Play(Skill skill, BaseSprite target, bool critical)
    {
        var weight = skill.skillData.weight;
        var isBlow = skill.skillData.skillAction == SkillAction.IMPACT;
        // A critical gets its burst from any kind of skill, a bullet included; other bursts belong
        // to IMPACT skills.
        if (isBlow || critical)
        {
            var burst = critical ? UnitEffects.CriticalHit : weight == HitWeight.Light ? UnitEffects.LightHit : UnitEffects.Hit;
            EffectManager.GetInstance().AddToWorld(burst, ContactPoint(skill, target));
        }

        var motion = target.graphic.Motion;
        // A light blow pushes by one Push, a medium by two and a heavy by three; a giant moves by
        // one whatever the weight.
        motion?.Flinch(motion.Build == UnitBuild.Giant ? Push : Push * (1 + (int)weight));
        // Light blows end here even when critical, so quick weak hits neither freeze nor shake the
        // picture.
        if (weight == HitWeight.Light)
        {
            return;
        }

        var freeze = critical ? CriticalFreezeSeconds : FreezeSeconds;
        motion?.Freeze(freeze);
        Battlefield.Shake(ShakeSeconds, critical ? 2 * ShakePixels : ShakePixels);
        Battlefield.PlaySound(critical ? "critical" : null, target.go.Position);
        if (isBlow)
        {
            skill.skillManager.graphic?.Motion?.Freeze(freeze);
        }

        if (weight == HitWeight.Heavy)
        {
            motion?.Hop(HopHeight);
        }
    }

    // The spot of the target's box nearest to the striking fist, drawn a little inside.
    private static Vector2 ContactPoint(Skill skill, BaseSprite target)
    {
        var box = target.Border.Bounds;
        return Vector2.Lerp(box.ClosestPoint(skill.dummyConfig.GetDummpPos(DummyConfig.Mouth)), box.Center, 0.3f);
    }
}
