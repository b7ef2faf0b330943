namespace Game.Battle;

/// <summary>A way of being stunned: seeing stars, asleep, in a net, afloat in a bubble.</summary>
/// <param name="ID">The name that the column "StunLook" of a skill uses.</param>
/// <param name="Clip">What the figure does meanwhile, if it has such a clip.</param>
/// <param name="Effect">Drawn round the unit, to the size of a soldier; without one, stars circle over its head.</param>
/// <param name="Lift">How high its picture is held, in world units.</param>
[Table("stun_look")]
public sealed record StunLook(string ID, string Clip = "", string Effect = "", float Lift = 0)
{
    public static StunLook Stars { get; } = new("stars");
}
