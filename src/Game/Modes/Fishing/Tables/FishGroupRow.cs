/*
 * Finds the table row of a fishing group by its enum number and localizes its name.
 */
namespace Game.Modes.Fishing;

[Table("fish_group")]
public sealed record FishGroupRow(int ID, string FishGroupName, string FishGroupIcon)
{
    public static FishGroupRow Of(FishingGroup group) => Rows<FishGroupRow>.Get((int)group);

    public static string NameOf(FishingGroup group) => Localization.Format(Of(group).FishGroupName);
}
