namespace Game.Assets;

/// <summary>What a table names beside a sprite: a drawing whose groups are sprites, or a mere label for sprites of unique names.</summary>
public sealed class SpriteAtlas(string name)
{
    public Sprite? GetSprite(string spriteName) => Art.Find($"{name}/{spriteName}") ?? Art.Find(spriteName);
}
