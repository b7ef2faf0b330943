namespace Game.Battle;

/// <summary>Lets a landlord look out of one of his houses.</summary>
public static class BuildingLogic
{
    /// <summary>None if no unit is a landlord, or no level runs.</summary>
    public static LandlordSprite? CreateLoadlord(Room room)
    {
        SpriteRow[] landlords = [.. Rows<SpriteRow>.All.Where(row => row.Type == GameConstants.SPRITE_TYPE_BIOLOGY_LANDLORD)];
        var landlord = landlords.Length > 0 ? Battlefield.Sprites?.GenerateSprite(Rng.Pick(landlords).ID) as LandlordSprite : null;
        landlord?.OnAppear(room.graphic.Node.Position);
        return landlord;
    }
}
