/*
 * Holds the sound slots of the interface as plain data, grouped into single clips, clip
 * references, sound sets for widgets and lists of variants. Nothing here plays a sound: other code
 * of the HUD reads a slot and hands it to PlayUISound, as DeliverNotifications does with
 * inventoryUpdated. Single clips may stay null, and arrays start empty, so an index is valid only
 * as far as the template has filled the array.
 */
namespace Zelk;

public sealed partial class PlayerHUD
{
    /// <summary>The sounds of the interface, chosen in its template.</summary>
    public sealed class Sounds
    {
        /// <summary>
        /// These references start as objects, not null, unlike the nullable clips below.
        /// </summary>
        public AudioClipRef m_Battle = new();
        public AudioClipRef m_BattleMushrooms = new();
        public AudioClipRef mushrooms = new();

        public AudioClip? m_BattleBegin;
        public AudioClip? m_BattleEnd;
        public AudioClip? m_BattleTurnBegin;
        public AudioClip? m_BattleTurnEnd;
        public AudioClip? m_Locked;
        public AudioClip? m_LockpickDone;
        public AudioClip? m_LockpickFail;

        /// <summary>Its C is a Cyrillic letter, in templates too.</summary>
        public AudioClip? changeСlothes;

        public AudioClip? m_PickItem;
        public AudioClip? m_PutItem;
        public AudioClip? m_LogMessage;
        public AudioClip? m_LevelUp;
        public AudioClip? inventoryUpdated;
        public AudioClip? questUpdated;
        public AudioClip? takeItem;
        public AudioClip? dropItem;
        public AudioClip? addItem;
        public AudioClip? removeItem;
        public AudioClip? dialogOpen;
        public AudioClip? dialogClick;
        public AudioClip? dialogClose;

        // Widgets choose one of these by number.
        public ButtonSound[] m_Buttons = [];
        public DropListSound[] droplists = [];
        public SliderSound[] sliders = [];
        public ToggleSound[] toggles = [];
        public ScrollbarSound[] scrollbars = [];

        // One of these at random.
        public AudioClipRef[] tradeSucces = [];
        public AudioClipRef[] tradeFail = [];
        public AudioClipRef[] weaponUnload = [];
        public AudioClipRef[] bodyLoot = [];
        public AudioClipRef[] bodyPocket = [];
    }

    /// <summary>
    /// As a struct, an element read into a variable is a copy, so changing that variable leaves the
    /// array as it was. A default element has null for its clips.
    /// </summary>
    public struct ButtonSound
    {
        public AudioClip? m_AudioDown;
        public AudioClip? m_AudioUp;
        public AudioClip? m_AudioSelection;
    }

    public struct ToggleSound
    {
        public AudioClip? off;
        public AudioClip? on;
    }

    public struct DropListSound
    {
        public AudioClip? show;
        public AudioClip? confirm;
        public AudioClip? select;
    }

    public struct SliderSound
    {
        public AudioClip? change;
        public AudioClip? select;
    }

    public struct ScrollbarSound
    {
        public AudioClip? change;
    }
}
