namespace Protocol;

/// <summary>The outcome of a starry base request. In the record of an attack it is seen from the defender's side.</summary>
public enum eStarryBaseResultType
{
    Success = 10000,
    Player_Null = 10100,
    Battle_Victory = 80100,
    Battle_Fail = 80200,
    Theft_Success = 80300,
    DefenseTheft_Fail = 80310,
    CannotHanle = 80400,
    Hold_Success = 80500,
    No_Room = 80610,
    Seize_Close = 90000,
}
