/*
 * Works out a skill's numbers at a level and writes its description from them. GetValue takes the
 * base value from the row or its sub data, and LevelFormula adds growth and star bonus; auras get
 * theirs from AuraData, except for the cooldown. Hit counts and texts build on GetValue, so a
 * change there reaches both. The star bonus is read live from the main role, so the same level
 * need not always give the same value.
 */
using System.Globalization;
using static Game.Battle.VariableType;

namespace Game.Battle;

public sealed partial class SkillData
{
    /// <summary>The seconds after which an unused skill announces itself again.</summary>
    public const float UsableTime = 10;

    /// <summary>The value of any variable at a level; 0 for one that the skill's action does not have.</summary>
    public float GetValue(VariableType variable, int level)
    {
        // Only the cooldown is the aura's own variable; any other request is answered with what
        // the aura gives.
        if (subData is AuraData aura && variable != CD_TIME)
        {
            return aura.GetAruaValue(variable, level).ToFloat();
        }

        // The pattern tests for null only, so a base value of 0 still grows with the level.
        return BaseValue(variable) is { } value ? LevelFormula(variable, value, level, useStar: true) : 0;
    }

    public float GetCDTime(int level) => GetValue(CD_TIME, level);

    public float GetReleaseTime(int level) => GetValue(RELEASE_TIME, level);

    public float GetReleaseInterval(int level) => GetValue(RELEASE_INTERVAL, level);

    public float GetReleaseLimit(int level) => GetValue(RELEASE_LIMIT, level);

    public float GetDamageAddition(int level) => GetValue(DAMAGE_ADDITION, level);

    public float GetBuffValue(int level) => GetValue(BUFF_VALUE, level);

    /// <summary>The attribute that an aura skill changes; -1 for any other skill.</summary>
    public int GetGetAttributeType() => (subData as AuraData)?.GetAttributeType() ?? -1;

    public float LevelFormula(VariableType variable, float value, int level, bool useStar)
    {
        // A variable without an entry in levelParams stays fixed: neither level nor stars raise
        // it.
        if (!levelParams.TryGet(variable, out var growth))
        {
            return value;
        }

        // A maxLevel below 1 means no cap. With value 2, growth 0.5 and a cap of 10, level 12
        // counts as 10 and gives 0.5 * 9 + 2 = 6.5 before stars.
        var effectiveLevel = maxLevel < 1 ? level : Math.Min(level, maxLevel);
        return (growth * (effectiveLevel - 1)) + value + (useStar ? StarBonus() : 0);
    }

    /// <summary>The number of hits that fit into one release.</summary>
    public int GetReleaseCount(int level)
    {
        var (window, interval, limit) = (GetReleaseTime(level), GetReleaseInterval(level), (int)GetReleaseLimit(level));
        // With a window of 1, an interval of 0.3 and a limit of 5, hits at 0, 0.3, 0.6 and 0.9
        // make 4 if releaseZero is set; otherwise the first comes at 0.3 and 3 fit. A hit exactly
        // at the window's end does not count.
        var time = releaseZero ? 0 : interval;
        var count = 0;
        for (var hit = 0; hit < limit; hit++, time += interval)
        {
            count += time < window ? 1 : 0;
        }

        return count;
    }

    /// <summary>The skill's text at a level, followed by the texts of the skills it names in turn.</summary>
    public string GetDescription(int level)
    {
        var shown = new HashSet<int>();
        var text = "";
        // The set of ids ends the chain when skills name each other in a circle; an id without a
        // row ends it too. All texts use the level passed in.
        for (var skill = this; skill != null && shown.Add(skill.id); skill = SkillConfig.GetSkillData(skill.descRelevantId))
        {
            text += skill.OwnDescription(level);
        }

        return text;
    }

    private static float StarBonus()
    {
        var sum = 0f;
        // Relies on the star attributes having consecutive ids, with the one for all types last
        // and included. Without a main role the sum is 0.
        for (var star = GameConstants.COMBAT_ATTRIBUTE_STAR_TYPE_1; star <= GameConstants.COMBAT_ATTRIBUTE_STAR_TYPE_ALL; star++)
        {
            sum += Battlefield.MainRoleProperty?[star].ToFloat() ?? 0;
        }

        // A negative sum is cut to 0, so stars never lower a value.
        return Math.Max(0, sum);
    }

    /// <summary>
    /// Null means that the action lacks the variable, which differs from a value of 0.
    /// RELEASE_COUNT has no entry because GetReleaseCount derives it.
    /// </summary>
    private float? BaseValue(VariableType variable) => variable switch
    {
        CD_TIME => cdTime,
        RELEASE_TIME => releaseTime,
        RELEASE_INTERVAL => releaseInterval,
        RELEASE_LIMIT => releaseLimit,
        DAMAGE_ADDITION => baseDamage,
        TRIGGER_PR => triggerPr,
        DAMAGE_PR => damagePercent,
        EFFECT_PR => effectPr,
        EFFECT_TIME => effectTime,
        SUMMONER_TIME => (subData as SummonerData)?.lifeTime,
        SUMMONER_COUNT => (subData as SummonerData)?.summonCount,
        BUFF_TIME => (subData as BuffData)?.lifeTime,
        BUFF_VALUE => (subData as BuffData)?.attributeValue,
        RECOVER_PR => (subData as RecoverData)?.recoverPr,
        SHIELD_TIME => (subData as ShieldData)?.lifeTime,
        SHIELD_PR => (subData as ShieldData)?.shieldPr,
        INVINCIBLE_TIME => (subData as InvincibleData)?.lifeTime,
        INVINCIBLE_COUNT => (subData as InvincibleData)?.count,
        _ => null,
    };

    private string OwnDescription(int level) =>
        Localization.Format(descKey, [.. descValues.Select(entry => Argument(entry.Variable, entry.Form, level))]);

    private string Argument(VariableType variable, DescType form, int level)
    {
        // Shares are written as percentages, so 0.25 becomes 25.00, while times stay as they are.
        // RELEASE_COUNT ignores this value and is counted afresh.
        var value = GetValue(variable, level);
        return variable switch
        {
            CD_TIME or SUMMONER_TIME or RELEASE_INTERVAL or RELEASE_TIME or BUFF_TIME or EFFECT_TIME or SHIELD_TIME or INVINCIBLE_TIME =>
                Decimals(value),
            DAMAGE_ADDITION or TRIGGER_PR or DAMAGE_PR or EFFECT_PR or RECOVER_PR or SHIELD_PR => Decimals(value * 100),
            BUFF_VALUE => Decimals(form == DescType.FIXED_VALUE ? value : value * 100),
            RELEASE_COUNT => GetReleaseCount(level).ToString(CultureInfo.InvariantCulture),
            SUMMONER_COUNT or RELEASE_LIMIT or INVINCIBLE_COUNT => ((int)value).ToString(CultureInfo.InvariantCulture),
            _ => "Error",
        };

        static string Decimals(float number) => number.ToString("0.00", CultureInfo.InvariantCulture);
    }
}
