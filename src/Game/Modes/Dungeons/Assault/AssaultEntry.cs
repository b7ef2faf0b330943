namespace Game.Modes.Dungeons;

/// <summary>The prize of a step: a bonus for the rest of the run, or for the ring at its end.</summary>
[Table("legion_entry")]
public sealed record AssaultEntry(
    int ID, AssaultDungeonEntryType EntryType, AssaultDungeonEntryEffect EffectType,
    string EffectArg1, string EffectArg2, string EffectArg3,
    int[] TagCommonWeights, float[] TagCommonNums, int[] TagBossWeights, float[] TagBossNums,
    int[] StageWeights, int RingExtraArg1, int RingExtraArg2)
{
    public bool IsBuff => EntryType == AssaultDungeonEntryType.BuffInDungeon;

    public bool RaisesQuality => !IsBuff && EffectType == AssaultDungeonEntryEffect.Quality;

    /// <summary>The attributes it raises; only the first is named to the player.</summary>
    public IEnumerable<string> Marks => new[] { EffectArg1, EffectArg2, EffectArg3 }.Where(mark => mark.Length > 0);

    public static AssaultEntry Of(RTSEntry entry) => Rows<AssaultEntry>.Get(entry.ID);
}
