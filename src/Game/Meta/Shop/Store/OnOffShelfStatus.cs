/*
 * A package's last evaluated state, saved as its number, so renumbering would misread stored
 * records.
 */
namespace Game.Meta;

public enum OnOffShelfStatus
{
    Unknow = 0,
    OnShelf = 1,
    OffShelf = 2,
}
