namespace Game.Battle;

/// <summary>A living unit.</summary>
public abstract class BiologySprite(int sprID, SpriteRow row) : BaseSprite(sprID, row);
