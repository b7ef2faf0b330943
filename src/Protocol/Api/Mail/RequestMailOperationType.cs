/*
 * Numbered unlike LordMailOperation, where 2 deletes and 3 receives.
 */
namespace Protocol;

public enum RequestMailOperationType
{
    Read = 1,
    Receive = 2,
    Remove = 3,
}
