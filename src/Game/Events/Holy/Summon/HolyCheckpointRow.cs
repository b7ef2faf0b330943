namespace Game.Events.Holy;

/// <summary>A reward on the summon's score track.</summary>
[Table("holyrealm_magicelfdrawccredit")]
public sealed record HolyCheckpointRow(int ID, int Integral, int DropID);
