public enum TackleType
{
    Rod = 1,
    Hook,
    Line,
    Bobber,
    Boat,
}
