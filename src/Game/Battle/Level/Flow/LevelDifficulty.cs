namespace Game.Battle;

/// <summary>Raises a defender or a house to the strength of the level it appears in.</summary>
public static class LevelDifficulty
{
    public static void Apply(BaseSprite sprite, int levelID, int areaIndex)
    {
        if (!sprite.Row.GrowsWithLevel)
        {
            return;
        }

        var tables = PropertyTableDatas.GetInstance();
        sprite.SpriteProperties.ModifyLevelDiff(GameConstants.COMBAT_ATTRIBUTE_ATTACK_POWER, tables.GetLevelDiffAttack(levelID, areaIndex));
        sprite.SpriteProperties.ModifyLevelDiff(GameConstants.COMBAT_ATTRIBUTE_HP_MAX, tables.GetLevelDiffHp(levelID, areaIndex));
        sprite.SpriteProperties.ResetHP();
    }
}
