namespace Game.Battle;

/// <summary>The Landlord when he only stands in the street; as a boss he is a <see cref="MonsterSprite"/>.</summary>
public sealed class LandlordSprite(int sprID, SpriteRow row) : BiologySprite(sprID, row)
{
    public void OnAppear(Vector2 position) => go.Position = position;
}
