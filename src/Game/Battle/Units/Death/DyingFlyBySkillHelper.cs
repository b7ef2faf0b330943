namespace Game.Battle;

/// <summary>Sends a civilian flying out of the street when the one skill that does so has hit it.</summary>
public static class DyingFlyBySkillHelper
{
    private const int FlightConfigID = 12;
    private const float FlightSeconds = 0.8f;

    public static void Check(BaseSprite sprite)
    {
        if (sprite.IsDying && ShouldFlyBySkill(sprite) && Battlefield.Role is { } role)
        {
            sprite.DyingData.CreateFlyByStriking(toRight: role.go.Position.X <= sprite.go.Position.X, FlightSeconds);
            sprite.DyingData.CreateFollowingEffect(BaseConfig.Text(FlightConfigID, 2), DummyConfig.Center);
        }
    }

    private static bool ShouldFlyBySkill(BaseSprite sprite) =>
        sprite.SpriteType == GameConstants.SPRITE_TYPE_BIOLOGY_CIVILIAN
        && sprite.SpriteFlag.AttackingSkillIDs.Count > 0
        && sprite.SpriteFlag.AttackingSkillIDs.Contains(BaseConfig.Int(FlightConfigID));
}
