namespace Game.Meta;

/// <summary>What every event saves of its roulette. Both groups are 0 until they are first needed.</summary>
public interface IPityRouletteRecord
{
    int TurnTimes { get; set; }

    int SpinGroupID { get; set; }

    int ProgressAwardGroupID { get; set; }

    KwdList<int> AlreadyCollectedProgressAwardIDs { get; }

    KwdDictionary<int, RTSMonsterStompRouletteItemData> ItemDatas { get; }
}
