namespace Zyrel;

/// <summary>One sheet on the notice board: a notice, or an answer to it.</summary>
public sealed class ZyrelCrewBBSPost : Component
{
    public Image avatar;
    public Text roleName;
    public Text roleProfession;
    public Text text;

    /// <summary>Whom it answers.</summary>
    public SceneObject? toRole;
    public Text? toRoleName;
    public Text? toProfession;

    public void Write(ZyrelCrewBBSRole from, string words, ZyrelCrewBBSRole? to = null)
    {
        (avatar.Sprite, avatar.Enabled) = (from.avatar, from.avatar is not null);
        (roleName.Words, roleProfession.Words, text.Words) = (from.displayName, from.profession, words);
        toRole?.Active = to is not null;
        toRoleName?.Words = to?.displayName ?? "";
        toProfession?.Words = to?.profession ?? "";
    }
}
