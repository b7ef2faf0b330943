namespace Game.Modes.Manor;

/// <summary>The kinds of square; the numbers stand in tables and saves.</summary>
public enum ManorItemLogicType
{
    BaseBuilding = 1,
    Challenge,
    StartingPoint,
    Bank,
    Parking,
    Prison,
    Chance,
    Building,
    SocialWelfare,
    IndividualIncomeTax,
    WelfareLottery,
    SuperDoubling,
}
