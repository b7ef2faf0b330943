using static Game.Config.GameConstants;

namespace Game.Growth;

/// <summary>Starts and completes research, and provides the bonuses of the levels reached.</summary>
public sealed class ResearchSystem() : BaseSystem(SystemType_AttributeRelated.ResearchSystem)
{
    public const int AdID = 601;

    private const int SpeedUpConfig = 44;
    private const CurrencyObtainPass Pass = CurrencyObtainPass.研究系统;

    /// <summary>The seconds that one video takes off.</summary>
    public static int AdSeconds => BaseConfig.Int(SpeedUpConfig);

    private static ResearchProxy Store => ResearchProxy.GetInstance();

    public override void InitParameters()
    {
        base.InitParameters();
        foreach (var study in Rows<StudyRow>.All)
        {
            foreach (var mark in study.Marks)
            {
                Contribute(mark, UIResearchHelper.GetValue(study.ID, Store.GetLevel(study.ID)));
            }
        }
    }

    public void AddValue(int studyID, int level)
    {
        if (StudyCacheData.Current.GetLevel(studyID, level) is not { } reached)
        {
            return;
        }

        foreach (var mark in Rows<StudyRow>.Get(studyID).Marks)
        {
            Contribute(mark, reached.Value);
            Report(mark.affectedRoleType, mark.affectedAttributeID);
        }
    }

    /// <summary>
    /// Pays for the study's next level and starts it; false while another runs, or when it is locked, complete or too dear.
    /// </summary>
    public bool Start(int studyID)
    {
        if (Store.IsResearching() || UIResearchHelper.IsItemLock(studyID) || UIResearchHelper.GetNextLevel(studyID) is not { } next)
        {
            return false;
        }

        var isPaid = CoinProxy.GetInstance().TrySpend(CURRENCY_TYPE_ORE, next.StudyCost, Pass);
        if (isPaid)
        {
            Store.StartResearching(studyID);
        }

        BIEventHelper.SendEvent(
            "Study", ("study_id", studyID), ("study_id_lv", Store.GetLevel(studyID) + 1), ("study_buyview", isPaid ? -1 : 1));
        return isPaid;
    }

    /// <summary>Pays diamonds for the time that is left; the caller then completes the research.</summary>
    public bool PayToFinish() =>
        Store.IsResearching() && CoinProxy.GetInstance().TrySpend(CURRENCY_TYPE_DIAMOND, UIResearchHelper.GetCost(), Pass);

    /// <summary>Raises the running study by a level, and answers its id.</summary>
    public int Complete()
    {
        var studyID = Store.GetResearchingID();
        Store.CompletedResearching();
        AddValue(studyID, Store.GetLevel(studyID));
        return studyID;
    }
}
