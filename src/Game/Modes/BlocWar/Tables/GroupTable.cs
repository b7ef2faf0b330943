namespace Game.Modes.BlocWar;

/// <summary>A faction, and the sprites that carry its colours.</summary>
/// <param name="Icon1">The frame of its place on the podium.</param>
/// <param name="Icon2">The filling of its score bar.</param>
/// <param name="Icon3">The disc behind its banner.</param>
/// <param name="Icon4">Its banner.</param>
/// <param name="Icon5">The frame of its place by strength.</param>
/// <param name="Icon6">The frame of its prizes.</param>
/// <param name="Icon7">The stripe in that frame.</param>
[Table("factionclash_faction")]
public sealed record GroupTable(
    int ID,
    [Field("FactionName")] string Name,
    [Field("IconKEY_RankBase")] string Icon1,
    [Field("IconKEY_RankProgress")] string Icon2,
    [Field("IconKEY_MainBase")] string Icon3,
    [Field("IconKEY_Faction")] string Icon4,
    [Field("IconKEY_Line")] string Icon5,
    [Field("IconKEY_RankBase2")] string Icon6,
    [Field("IconKEY_RankLine")] string Icon7);
