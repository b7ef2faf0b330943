namespace Game.Battle;

/// <summary>One block of a storey; row 0 stands on the ground.</summary>
public sealed record Room(int id, int Column, int Row, RoomGraphic graphic)
{
    public bool isBroken => graphic.broken;
}
