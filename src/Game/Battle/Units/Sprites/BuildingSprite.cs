namespace Game.Battle;

/// <summary>A unit that stands for a building.</summary>
public abstract class BuildingSprite(int sprID, SpriteRow row) : BaseSprite(sprID, row);
