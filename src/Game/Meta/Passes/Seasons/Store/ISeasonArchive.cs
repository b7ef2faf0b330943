namespace Game.Meta;

/// <summary>The saved module of a season pass: a record for each season, by its id.</summary>
public interface ISeasonArchive<TData>
{
    /// <summary>The midnight from which the seasons are counted; 0 until the pass begins.</summary>
    long SystemTimestamp { get; set; }

    KwdDictionary<string, TData> PassDatas { get; }
}
