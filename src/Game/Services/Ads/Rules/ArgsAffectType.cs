namespace Game.Services;

/// <summary>What an offer serves; it only describes the row.</summary>
public enum ArgsAffectType
{
    RouletteType = 1,
    DailyTaskType = 2,
    BlessingBuffType = 3,
    OnHookType = 4,
    MailType = 5,
    InstanceType = 6,
    StudyType = 7,
}
