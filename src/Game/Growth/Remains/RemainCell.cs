namespace Game.Growth;

/// <summary>A place of the overview: the relic on show there, or the picture of the cell while it is empty.</summary>
/// <param name="id">The place, which is also the cell except in the themed activity.</param>
/// <param name="locked">Whether no relic of the cell has been found yet.</param>
public sealed record RemainCell(int id, string name, string icon, RemainMember? remain, bool locked);
