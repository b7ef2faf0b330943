namespace Game.Events.Holy;

/// <summary>One stage of the sanctuary; the ids count from 0.</summary>
[Table(Table)]
public sealed record HolyStageRow(
    int ID,
    int LevelUpTime,
    int UnlockCell,
    int Price_Currency01,
    int Price_Initial01,
    int Price_Increase01,
    int Price_Currency02,
    int Price_Initial02,
    int Price_Increase02,
    int Stage_Currency01,
    int Stage_Price01,
    int Stage_Currency02,
    int Stage_Price02)
{
    public const string Table = "holyrealm_stage";
}
