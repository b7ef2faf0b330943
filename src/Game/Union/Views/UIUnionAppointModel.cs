/*
 * Carries the member whose job is to be changed into the view.
 */
namespace Game.Union;

public sealed class UIUnionAppointModel(UnionRank member) : UIModel
{
    public UnionRank PeopleData { get; } = member;
}
