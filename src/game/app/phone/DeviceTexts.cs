/*
 * Keeps messages and button captions in the code itself, so that reading one needs neither
 * localization data nor a loaded asset. Each entry is a DeviceText built once and not changed
 * afterwards; its In method picks one string by a two-letter language code. The seven strings go
 * by position: Russian, Spanish, French, Polish, Chinese, Italian, English. As they share one
 * type, the compiler accepts them in any order, and a swapped pair would only show as the wrong
 * language on screen. A further language needs a new parameter in DeviceText, a case in In and a
 * string in each entry here.
 */
namespace Zelk;

/// <summary>What players must be able to read even when all content is missing, in the languages of the first phones.</summary>
static class DeviceTexts
{
    /// <summary>The program came without its content.</summary>
    public static readonly DeviceText MissingFiles = new(
        "Отсутствуют необходимые файлы для работы приложения (Возможно были удалены через настройки приложений). Пожалуйста переустановите приложение через магазин.",
        "Faltan los archivos necesarios para la aplicación (es posible que se hayan eliminado a través de la configuración de la aplicación). Vuelva a instalar la aplicación a través de la tienda.",
        "Les fichiers nécessaires à l'application sont manquants (peuvent avoir été supprimés via les paramètres de l'application). Veuillez réinstaller l'application via le magasin.",
        "Brakuje niezbędnych plików aplikacji (mogły zostać usunięte w ustawieniach aplikacji). Zainstaluj ponownie aplikację za pośrednictwem sklepu.",
        "该应用程序所需的文件丢失（可能已通过应用程序设置删除了）。请通过商店重新安装该应用程序。",
        "Mancano i file necessari per l'applicazione (potrebbero essere stati eliminati tramite le impostazioni dell'applicazione). Reinstalla l'app tramite lo store.",
        "The necessary files for the application are missing (may have been deleted through the application settings). Please reinstall the app via the store.");

    /// <summary>Before the system asks for the first time.</summary>
    public static readonly DeviceText AskForStorage = new(
        "Приложению Vessaro необходимо разрешение на доступ к хранилищу, для стабильной работы приложения и сохранения игрового прогресса.",
        "Vessaro necesita acceso al almacenamiento para que funcione de manera estable y tenga la capacidad de guardar el juego.",
        "Vessaro a besoin d'un accès au stockage pour fonctionner de manière stable et pouvoir sauvegarder la partie",
        "Vessaro potrzebuje dostępu do pamięci, aby działać stabilnie i mieć możliwość zapisywania gry.",
        "Vessaro需要访问存储空间才能使其稳定运行并具有保存游戏的能力。",
        "Vessaro ha bisogno dell'accesso allo spazio di archiviazione per funzionare in modo stabile e per poter salvare il gioco.",
        "Vessaro needs access to storage for it to work stably and to have ability to save the game.");

    /// <summary>After the player said no.</summary>
    public static readonly DeviceText ExplainStorage = new(
        "В случае, если приложение не получит доступ к хранилищу, мы НЕ ГАРАНТИРУЕМ корректной работоспособности игры. Разрешите доступ приложения к хранилищу.",
        "Si la aplicación no tiene acceso al almacenamiento, no podemos garantizar que el juego funcione correctamente. Por favor, permita el acceso al almacenamiento.",
        "Si l'application n'a pas accès au stockage, nous ne pouvons pas garantir que le jeu fonctionne correctement. Veuillez autoriser l'accès au stockage.",
        "Jeśli aplikacja nie uzyska dostępu do pamięci, nie możemy zagwarantować, że gra będzie działać poprawnie. Proszę pozwolić na dostęp do magazynu.",
        "如果应用程序无法访问存储，则我们不能保证游戏正常运行。请允许访问存储。",
        "Se l'applicazione non riesce ad accedere allo spazio di archiviazione, non possiamo garantire che il gioco funzioni correttamente. Per favore, consenti l'accesso allo spazio di archiviazione.",
        "If the application won't get access to the storage we can't guarantee the game working properly. Please, allow access to the storage.");

    /// <summary>The system will not ask again.</summary>
    public static readonly DeviceText StorageDenied = new(
        "Игра не имеет доступа к хранилищу памяти, без этого ее работоспособность невозможна. Дайте приложению доступ к хранилищу",
        "El juego no tiene acceso al almacenamiento y no puede funcionar debido a eso. Por favor, permita el acceso al almacenamiento.",
        "Le jeu n'a pas accès au stockage et ne peut pas fonctionner à cause de cela. Veuillez autoriser l'accès au stockage.",
        "Gra nie ma dostępu do pamięci i nie może z tego powodu działać. Proszę pozwolić na dostęp do magazynu.",
        "游戏无法访问存储，因此无法运行。请允许访问存储。",
        "Il gioco non ha accesso allo spazio di archiviazione e non può funzionare per questo motivo. Per favore, consenti l'accesso allo spazio di archiviazione.",
        "The game doesn't have access to the storage and can't work because of that. Please, allow access to the storage.");

    /// <summary>
    /// With "pl" In returns "Dopuszczać" here, while "de" has no case and gets the last string,
    /// "Allow". The match is exact, so "PL" or "pl-PL" ends in English as well; a longer code has
    /// to be cut to two small letters before it is passed in.
    /// </summary>
    public static readonly DeviceText Allow = new("Разрешить", "Permitir", "Autoriser", "Dopuszczać", "允许", "Permettere", "Allow");

    /// <summary>
    /// Captions are full records like the messages, so one language code serves for a message and
    /// its buttons, and an unknown code turns both to English together.
    /// </summary>
    public static readonly DeviceText Close = new("Закрыть", "Cerrar", "Fermer", "Zamknij", "关闭", "Vicino", "Close");

    /// <summary>
    /// Leaving a string out doesn't compile, as the record has no default values. An empty one does
    /// compile and is returned as it is, since In falls back to English by the language code only
    /// and doesn't look at the text.
    /// </summary>
    public static readonly DeviceText Settings = new("Настройки", "Configuraciones", "Réglages", "Ustawienia", "设定值", "Impostazioni", "Settings");
}
